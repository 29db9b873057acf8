import { useScreenOptions } from 'design-system';
import { Redirect } from 'expo-router';
import { RentersInsuranceError } from '@/shared/errors/errors';
import { ScreenStack } from '@/shared/page/screen-stack';
import { useResponsiveModalScreenOptions } from '@/shared/page/use-responsive-modal-screen-options';
import { useFeatures } from '@/shared/residency/use-features';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { LoadingInsurancePage } from '../../coverage/insurance-page';
import { useProofRoute } from './use-proof-route';

/** Everything about proving a policy, for those who may do so here. */
export function UploadLayout() {
  const coverage = useOccupancyCoverage();
  const flags = useFeatures(['renters_insurance_remove_upload'], {
    orThrow: RentersInsuranceError,
  }).data;
  if (!coverage || !flags) return <LoadingInsurancePage />;
  const isClosed = flags.renters_insurance_remove_upload && coverage.tidewatchEnabled === false;
  return isClosed ? <DismissTo href="/onboarding" /> : <UploadStack />;
}

// The screens inside have headers of their own.
const withoutHeader = { headerShown: false };

function UploadStack() {
  useScreenOptions('body', withoutHeader);
  return <ScreenStack screenOptions={useResponsiveModalScreenOptions()} />;
}

/** Leads to the way in which this lease's policies are proved. */
export function UploadEntryScreen() {
  const route = useProofRoute();
  return route ? <Redirect href={route} /> : <LoadingInsurancePage />;
}
