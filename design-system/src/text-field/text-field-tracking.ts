/** What a text field reports when it loses focus. Never what was typed. */
export const textFieldPropsToTrack = { isInvalid: 'isInvalid', isRequired: 'isRequired' } as const;

export const textFieldHandlersToTrack = { onBlur: 'edit' };
