import type { FeatureFlag } from '@/shared/residency/feature-flags';
import { useFeatures } from '@/shared/residency/use-features';

/** Whether the property manager keeps these details to themselves. Until that is known, they don't. */
export const useIsReadOnly = (flag: FeatureFlag) => useFeatures([flag]).data?.[flag] === false;
