import { Redirect, useLocalSearchParams, type Href } from 'expo-router';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useFeatures } from '@/shared/residency/use-features';
import { InsurancePage } from './insurance-page';

const flagNames = ['renters_insurance_tpi'] as const;

/** Where links lead: on to get-started or, where only a purchase is offered, to that. */
export function InsuranceEntryScreen() {
  const params = useLocalSearchParams();
  const flags = useFeatures(flagNames).data;
  if (flags) {
    const pathname = flags.renters_insurance_tpi
      ? '/renters-insurance/get-started'
      : '/renters-insurance/buy';
    return <Redirect href={{ pathname, params } as Href} />;
  }
  return (
    <InsurancePage title="">
      <LoadingSpinner />
    </InsurancePage>
  );
}
