import type { IconName } from 'design-system';

/** The kinds that the app has a name and a picture for. */
export type UtilityType = 'Electricity' | 'Gas' | 'Water' | 'Trash' | 'Sewer';

/** In the icon font. */
export const utilityIcons: Record<UtilityType, IconName> = {
  Electricity: 'lightning-bolt-outline',
  Gas: 'fire',
  Water: 'water-outline',
  Trash: 'trash-can-outline',
  Sewer: 'pipe-valve',
};

/** Under "utilities" in the move-in's texts. */
export const utilityTitleKeys = {
  Electricity: 'electricity.title',
  Gas: 'gas.title',
  Water: 'water.title',
  Trash: 'trash.title',
  Sewer: 'sewer.title',
} as const satisfies Record<UtilityType, string>;

export const utilityKinds = Object.keys(utilityTitleKeys) as UtilityType[];
export const isUtilityType = (kind: string): kind is UtilityType =>
  utilityKinds.some((known) => known === kind);

/** A utility's part of its form's address: "electricity". */
export const segmentOf = (kind: string) => kind.toLowerCase();
