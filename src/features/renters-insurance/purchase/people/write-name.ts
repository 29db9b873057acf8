type Person = { firstName?: string | null; lastName?: string | null };

/** As much of a name as is known. */
export const writeName = ({ firstName, lastName }: Person) =>
  [firstName?.trim(), lastName?.trim()].filter(Boolean).join(' ');
