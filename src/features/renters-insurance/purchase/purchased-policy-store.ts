import { create } from 'zustand';
import { onHomeChange } from '@/shared/session/on-home-change';

type PurchasedPolicyStore = {
  /** The start is a day, yyyy-MM-dd. */
  policy: { number: string; effectiveDate: string } | null;
  setPolicy: (number: string, effectiveDate: string) => void;
  reset: () => void;
};

/** The policy that was just bought, or found on file, for the screens that confirm it. */
export const usePurchasedPolicyStore = create<PurchasedPolicyStore>((set) => ({
  policy: null,
  setPolicy: (number, effectiveDate) => set({ policy: { number, effectiveDate } }),
  reset: () => set({ policy: null }),
}));

onHomeChange(() => usePurchasedPolicyStore.getState().reset());
