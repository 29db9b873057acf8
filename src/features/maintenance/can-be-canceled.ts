type Request = { past: boolean | null; activities: readonly { title: string }[] };

/** Whether the resident can still ask for it: not once it is over, nor when they have done so before. */
export const canBeCanceled = ({ past, activities }: Request): boolean =>
  !past && !activities.some(({ title }) => title === 'Cancelation Pending');
