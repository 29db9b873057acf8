import { randomUUID } from 'expo-crypto';
import { create } from 'zustand';
import { onHomeChange } from '@/shared/session/on-home-change';
import type { Quote } from './offer-schemas';
import { BuyFlowStepName } from './purchase-names';

const noQuotes = () => ({
  /** Empty while they are asked for, and when that failed. */
  quotes: [] as readonly Quote[],
  /** What the quotes were asked for with. */
  quotesVariables: undefined as object | undefined,
  /** The type of the problem that came in place of quotes. */
  quoteProblem: undefined as string | undefined,
  quoteProblemMessage: undefined as string | undefined,
  /** Why there was no answer at all. */
  quoteFailure: undefined as Error | undefined,
});

/** What the app has changed of the resident's choice by itself. The screens say so. */
export type AutomaticChanges = {
  /** The names of the add-ons that another package has taken away. */
  lostAddOns: readonly string[];
  /** The dollars for which the other package insures personal property, where that is another amount. */
  movedContents?: number;
  /** The day, yyyy-MM-dd, in place of one on which no policy can start any more. */
  movedStart?: string;
};

const newPurchase = () => ({
  ...noQuotes(),
  /** The resident was away for a while, so packages, prices and the first possible start may have changed. */
  isOfferOutdated: false,
  automaticChanges: { lostAddOns: [] } as AutomaticChanges,
  currentStepName: BuyFlowStepName.PropertyInformation as BuyFlowStepName,
  /** The first and the last day on which a policy may start, yyyy-MM-dd. */
  earliestStartDate: undefined as string | undefined,
  latestStartDate: undefined as string | undefined,
  /** An address is checked or a policy bought: meanwhile nothing can be left or saved. */
  showFullscreenLoadingSpinner: false,
  licenseInfo: undefined as string | undefined,
  /** What locks the wizard's buttons now, each under an id of its own. */
  navigationDisabledStates: new Map<string, boolean>() as ReadonlyMap<string, boolean>,
  /** The purchase may greet the resident when it opens. */
  showInterstitial: true,
  /** One way through the purchase, for its events. */
  flowId: randomUUID() as string,
  /** From where the resident came into the wizard. */
  referrer: undefined as string | undefined,
});

type BuyFlowState = ReturnType<typeof newPurchase>;
type BuyFlowActions = {
  reset: () => void;
  setCurrentStepName: (name: BuyFlowStepName) => void;
  /** A new earliest start removes the quotes, which hold for the last one. The first that is known doesn't. */
  setEarliestStartDate: (day: string) => void;
  setLatestStartDate: (day: string) => void;
  /** Removes the quotes too, because they were made for one offer. */
  setOfferOutdated: (isOutdated: boolean) => void;
  noteAutomaticChange: (change: Partial<AutomaticChanges>) => void;
  setNavigationDisabled: (key: string, isDisabled: boolean) => void;
  setShowInterstitial: (isShown: boolean) => void;
  setShowFullscreenLoadingSpinner: (isShown: boolean) => void;
  setLicenseInfo: (text: string) => void;
  setQuotes: (quotes: readonly Quote[]) => void;
  /** Removes the quotes that were asked for before. */
  setQuoteVariables: (variables: object | undefined) => void;
  setQuoteFailure: (failure: Error) => void;
  setQuoteProblem: (problem: string | undefined, message: string | undefined) => void;
  setReferrer: (referrer: string | undefined) => void;
};

/** What the screens of a purchase share beside its form. */
export const useBuyFlowStore = create<BuyFlowState & BuyFlowActions>((set, get) => ({
  ...newPurchase(),
  // "Start over" resets all but this, so that the greeting doesn't show a second time.
  reset: () => set({ ...newPurchase(), showInterstitial: get().showInterstitial }),
  setCurrentStepName: (currentStepName) => set({ currentStepName }),
  setEarliestStartDate: (earliestStartDate) => {
    const { earliestStartDate: known = earliestStartDate } = get();
    set({ ...(earliestStartDate !== known && noQuotes()), earliestStartDate });
  },
  setLatestStartDate: (latestStartDate) => set({ latestStartDate }),
  setOfferOutdated: (isOfferOutdated) => set({ ...noQuotes(), isOfferOutdated }),
  noteAutomaticChange: (change) =>
    set({ automaticChanges: { ...get().automaticChanges, ...change } }),
  setNavigationDisabled: (key, isDisabled) => {
    const navigationDisabledStates = new Map(get().navigationDisabledStates);
    if (isDisabled) navigationDisabledStates.set(key, true);
    else navigationDisabledStates.delete(key);
    set({ navigationDisabledStates });
  },
  setShowInterstitial: (showInterstitial) => set({ showInterstitial }),
  setShowFullscreenLoadingSpinner: (showFullscreenLoadingSpinner) =>
    set({ showFullscreenLoadingSpinner }),
  setLicenseInfo: (licenseInfo) => set({ licenseInfo }),
  setQuotes: (quotes) => set({ quotes }),
  setQuoteVariables: (quotesVariables) => set({ ...noQuotes(), quotesVariables }),
  setQuoteFailure: (quoteFailure) => set({ quoteFailure }),
  setQuoteProblem: (quoteProblem, quoteProblemMessage) =>
    set({ quoteProblem, quoteProblemMessage }),
  setReferrer: (referrer) => set({ referrer }),
}));

onHomeChange(() => useBuyFlowStore.setState(newPurchase()));
