import { ResidentStorer } from '@/shared/storage/resident-storer';

const key = 'home-of-benefits';

/**
 * The way back from the benefits page doesn't say for which home they were chosen. It may come when
 * another is selected, or when the phone has ended the app meanwhile.
 */
export const noteBenefitsHome = (residencyId: string) => ResidentStorer.setItem(key, residencyId);

/** Whether benefits that have just been confirmed are those of this home. */
export function areBenefitsOf(residencyId: string): boolean {
  const home = ResidentStorer.getItem(key);
  ResidentStorer.removeItem(key);
  return home === undefined || home === residencyId;
}
