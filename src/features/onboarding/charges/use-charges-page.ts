import { useRouter } from 'expo-router';
import { Datadog } from '@/shared/monitoring/datadog';
import { appLink } from '@/shared/navigation/app-link';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { securityDepositAlternativeSettings } from '../deposit-alternative/alternative-settings';
import { useOnboardingResideskRedirect } from '../portal/use-onboarding-residesk-redirect';

/** Leads to the charges in the portal, or first to the partner who offers to stand in for the deposit. */
export function useChargesPage() {
  const router = useRouter();
  const writeTask = useTaskWriter();
  const { fetching, handleRedirectToResideskNative } = useOnboardingResideskRedirect();
  const { data, isLoading } = useHomeAnswer(securityDepositAlternativeSettings, { inParts: true });
  const settings = data?.securityDepositAlternativeSettings;

  const openCharges = async () => {
    if (settings?.__typename === 'SecurityDepositAlternativeSettings') {
      return router.navigate('/security-deposit-alternative');
    }
    if (settings?.__typename === 'GenericProblem') {
      Datadog.logError('Problem fetching SDA settings', { message: settings.message });
    }
    const isOpen = await handleRedirectToResideskNative({
      resideskInitialPath: '/payments',
      hearthlaneDeepLink: appLink('/onboarding'),
      addTenantUuidQueryParam: true,
    });
    if (isOpen) writeTask('chargesSettled');
  };
  return { openCharges: () => void openCharges(), isOpening: fetching || isLoading };
}
