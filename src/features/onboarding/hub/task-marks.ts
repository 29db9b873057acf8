/** How a task stands, at one glance: the icon at the end of its card. */
export const done = { trailingElement: 'check', trailingIconColor: 'success' } as const;
export const toDo = {
  trailingElement: 'alert-circle-outline',
  trailingIconColor: 'warning',
} as const;
export const waiting = { trailingElement: 'clock-outline', trailingIconColor: 'outline' } as const;

export const marks = { Pending: undefined, InProgress: toDo, Complete: done };
