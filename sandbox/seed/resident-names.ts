export const residentNames = [
  'Moving in',
  'Moving twice',
  'Living in',
  'Web portal',
  'Every kind of home',
  'No home',
] as const;
export type ResidentName = (typeof residentNames)[number];

export const isResidentName = (name: unknown): name is ResidentName =>
  residentNames.some((known) => known === name);
