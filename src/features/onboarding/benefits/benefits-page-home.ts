import { ResidentStorer } from '@/shared/storage/resident-storer';

const key = 'home-of-benefits';

/**
 * Remembers for which home the benefits page was opened: its way back doesn't say that, and another home may
 * be selected by then, or the app have ended.
 */
export const rememberBenefitsHome = (residencyId: string) =>
  ResidentStorer.setItem(key, residencyId);

/** Whether benefits that have just been confirmed are those of this home. */
export function areBenefitsOf(residencyId: string): boolean {
  const home = ResidentStorer.getItem(key);
  ResidentStorer.removeItem(key);
  return home === undefined || home === residencyId;
}
