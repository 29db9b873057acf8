import { useRouter } from 'expo-router';
import { useClient } from 'urql';
import { askServer } from '@/shared/api/ask-server';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { appLink } from '@/shared/navigation/app-link';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { useResidencyId } from '@/shared/session/session-hooks';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { securityDepositAlternativeSettings } from '../deposit-alternative/alternative-settings';
import { useOnboardingResideskRedirect } from '../portal/use-onboarding-residesk-redirect';

/** Leads to the charges in the portal, or first to the partner who offers to stand in for the deposit. */
export function useChargesPage({ isPaid }: { isPaid: boolean }) {
  const router = useRouter();
  const isInFront = useIsInFront();
  const writeTask = useTaskWriter();
  const { handleRedirectToResideskNative } = useOnboardingResideskRedirect();
  const { findOffer, isLoading } = useOffer();

  const { run, isRunning } = useSingleRun(async () => {
    if (!isPaid && (await findOffer())) {
      if (isInFront()) router.navigate('/security-deposit-alternative');
      return;
    }
    const isOpen = await handleRedirectToResideskNative({
      resideskInitialPath: '/payments',
      hearthlaneDeepLink: appLink('/onboarding'),
      addTenantUuidQueryParam: true,
    });
    if (isOpen) void writeTask('chargesSettled');
  });
  return { openCharges: () => void run(), isOpening: isRunning || isLoading };
}

/** A press on the payment waits this long to know whether there is an offer. */
const context = { timeLimitMs: 10_000 };

/** Whether the resident is to hear of the partner before they pay. */
function useOffer() {
  const client = useClient();
  const residencyId = useResidencyId();
  const { data, isLoading } = useHomeAnswer(securityDepositAlternativeSettings, { context });

  const findOffer = async () => {
    // The offer may just have ended, as when a housemate has paid. If that can't be asked, what is known counts.
    const answer = await askServer(
      client,
      securityDepositAlternativeSettings,
      { residencyId },
      context,
    ).catch(() => data);
    const settings = answer?.securityDepositAlternativeSettings;
    if (settings?.__typename === 'GenericProblem') {
      const { message } = settings;
      Datadog.logError('Problem fetching SDA settings', { message });
    }
    return settings?.__typename === 'SecurityDepositAlternativeSettings';
  };
  return { findOffer, isLoading };
}
