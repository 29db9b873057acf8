import { homes } from './homes.ts';
import type { ResidentName } from './resident-names.ts';

export type InstalmentsState = {
  /** What the lender has with a home, by its residency's id. */
  instalments: Record<string, Instalments>;
};

export type Instalments = {
  allowedToApply: boolean;
  /** Opens the lender's pages. */
  token: string;
  enrollment?: {
    status: 'Started' | 'Enrolled' | 'Ineligible' | 'Paused';
    /** The property has left the lender. */
    showUnavailableBanner: boolean;
  };
  /** Whether the lender's pages hold somebody else's frame, and scripts that say this and that. */
  isNoisy: boolean;
};

/** The token as the API sends it: only some of its special characters are encoded. */
export const lenderToken = (home: string, count = '1') => `${home}-${count}%2Bloan%26of%2Brent`;

export const seedInstalments = (name: ResidentName): InstalmentsState => ({
  instalments: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Hearthlane')
      .map(({ id }) => [
        `residency-${id}`,
        {
          allowedToApply: true,
          token: lenderToken(id),
          ...(id !== 'living-in' && {
            enrollment: { status: 'Enrolled', showUnavailableBanner: false },
          }),
          isNoisy: false,
        },
      ]),
  ),
});
