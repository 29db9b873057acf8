import { Redirect, useLocalSearchParams, type Href } from 'expo-router';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { useFeatures } from '@/shared/residency/use-features';
import { LoadingInsurancePage } from '../coverage/insurance-page';

/** Where links lead: on to get-started or, where only a purchase is offered, to that. */
export function InsuranceEntryScreen() {
  const params = useLocalSearchParams();
  const flags = useFeatures(['renters_insurance_tpi'], { orThrow: RentersInsuranceError }).data;
  if (!flags) return <LoadingInsurancePage />;
  const pathname = flags.renters_insurance_tpi
    ? '/renters-insurance/get-started'
    : '/renters-insurance/buy';
  return <Redirect href={{ pathname, params } as Href} />;
}
