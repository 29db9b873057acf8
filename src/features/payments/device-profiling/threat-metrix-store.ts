import { randomUUID } from 'expo-crypto';
import { create } from 'zustand';

type ThreatMetrixStore = {
  /** The last one made. */
  sessionUuid?: string;
  generateSessionUuid: () => string;
};

/** By its session, the risk service knows later which profile a payment belongs to. */
export const useThreatMetrixStore = create<ThreatMetrixStore>((set) => ({
  generateSessionUuid: () => {
    const sessionUuid = randomUUID();
    set({ sessionUuid });
    return sessionUuid;
  },
}));
