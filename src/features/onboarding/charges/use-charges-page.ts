import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { useClient } from 'urql';
import { askServer } from '@/shared/api/ask-server';
import { useAnswer } from '@/shared/api/use-answer';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { Datadog } from '@/shared/monitoring/datadog';
import { appLink } from '@/shared/navigation/app-link';
import { useIsInFront } from '@/shared/navigation/use-when-in-front';
import { useSendUntilKnown } from '@/shared/outbox/use-send-until-known';
import { useResidencyId } from '@/shared/session/session-hooks';
import { securityDepositAlternativeSettings } from '../deposit-alternative/alternative-settings';
import { signUpCompletion } from '../deposit-alternative/sign-up-completion';
import { UpdateOnboardingFlowStep, type OnboardingFlowStep } from '../move-in-tasks';
import { useOnboardingResideskRedirect } from '../portal/use-onboarding-residesk-redirect';

/** Leads to the charges in the portal, or first to the partner who offers to stand in for the deposit. */
export function useChargesPage(
  { id, status }: OnboardingFlowStep,
  { isNothingDue }: { isNothingDue: boolean },
) {
  const client = useClient();
  const router = useRouter();
  const residencyId = useResidencyId();
  const isInFront = useIsInFront();
  const { handleRedirectToResideskNative } = useOnboardingResideskRedirect();
  const { findOffer, isLoading } = useOffer(status);

  const { run, isRunning } = useSingleRun(async () => {
    if (await findOffer()) {
      if (isInFront()) router.navigate('/security-deposit-alternative');
      return;
    }
    const isOpen = await handleRedirectToResideskNative({
      resideskInitialPath: '/payments',
      hearthlaneDeepLink: appLink('/onboarding'),
      addTenantUuidQueryParam: true,
    });
    if (!isOpen || !isNothingDue) return;
    // When nothing is due, looking at the charges does the task. If this request is lost, the next press
    // sends it again.
    const reviewed = { id, residencyId, status: 'Complete', actionRequired: false } as const;
    void client.mutation(UpdateOnboardingFlowStep, reviewed).toPromise();
  });
  return { openCharges: () => void run(), isOpening: isRunning || isLoading };
}

/** A press on the payment waits this long to know whether there is an offer. */
const forOffers = { timeLimitMs: 10_000 };

/** Whether the resident is to hear of the partner before they pay. */
function useOffer(taskStatus: OnboardingFlowStep['status']) {
  const client = useClient();
  const question = {
    query: securityDepositAlternativeSettings,
    variables: { residencyId: useResidencyId() },
    context: forOffers,
  };
  const { data, isCurrent, isLoading, refresh } = useAnswer(question);
  const isSignedUp = useSendUntilKnown(signUpCompletion).parcels.length > 0;
  useEffect(() => {
    // When the task is done, the offer ends.
    void refresh();
  }, [refresh, taskStatus]);

  const findOffer = async () => {
    if (isSignedUp) return false;
    // When the data may be old, the server is asked once more, for the offer may have just ended. If that
    // fails, what is known counts.
    const { query, variables, context } = question;
    const answer = isCurrent
      ? data
      : await askServer(client, query, variables, context).catch(() => data);
    const settings = answer?.securityDepositAlternativeSettings;
    if (settings?.__typename === 'GenericProblem') {
      const { message } = settings;
      Datadog.logError('Problem fetching SDA settings', { message });
    }
    return settings?.__typename === 'SecurityDepositAlternativeSettings';
  };
  return { findOffer, isLoading };
}
