import { create } from 'zustand';
import { onHomeChange } from '@/shared/session/on-home-change';
import type { InsuredAddress } from '../form-schemas';
import { AddressDialogType } from '../purchase-names';

const nothingToSay = () => ({
  addressDialogType: AddressDialogType.None as AddressDialogType,
  /** The last check ended with an address that the server doesn't accept. */
  addressInvalid: false,
  /** What the dialog offers in place of what was entered. */
  suggestedAddress: undefined as InsuredAddress | undefined,
});

type AddressState = ReturnType<typeof nothingToSay>;
type AddressActions = {
  reset: () => void;
  setAddressDialogType: (type: AddressDialogType) => void;
  setData: (data: Partial<AddressState>) => void;
};

/** What the dialog about a checked address says. */
export const useAddressStore = create<AddressState & AddressActions>((set) => ({
  ...nothingToSay(),
  reset: () => set(nothingToSay()),
  setAddressDialogType: (addressDialogType) => set({ addressDialogType }),
  setData: (data) => set(data),
}));

onHomeChange(() => useAddressStore.getState().reset());
