import { create } from 'zustand';
import { onHomeChange } from '@/shared/session/on-home-change';

/** It starts on a day, yyyy-MM-dd. */
export type PurchasedPolicy = { number: string; effectiveDate: string };

type PurchasedPolicyStore = {
  policy: PurchasedPolicy | null;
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
