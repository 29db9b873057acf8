/** The icon at the end of a task's card, which says how the task stands. */
export const done = { trailingElement: 'check', trailingIconColor: 'success' } as const;
export const toDo = {
  trailingElement: 'alert-circle-outline',
  trailingIconColor: 'warning',
} as const;
export const waiting = { trailingElement: 'clock-outline', trailingIconColor: 'outline' } as const;

export const statusIcons = { Pending: undefined, InProgress: toDo, Complete: done };
