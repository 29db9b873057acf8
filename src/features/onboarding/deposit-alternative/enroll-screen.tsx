import { appLink } from '@/shared/navigation/app-link';
import { useSendUntilKnown } from '@/shared/outbox/use-send-until-known';
import { useGoodFundsGateStatus } from '../charges/use-good-funds-gate-status';
import { LoadingObligoFlowDialog } from './loading-obligo-flow-dialog';
import { ObligoWidget } from './obligo-widget';
import { signUpCompletion } from './sign-up-completion';
import { useObligoSession } from './use-obligo-session';
import { useResideskRedirect } from './use-residesk-redirect';

/** The sign-up with the partner who stands in for the deposit. */
export function SecurityDepositAlternativeEnrollRoute() {
  const { flow, renewSession } = useObligoSession();
  const { gatingActive } = useGoodFundsGateStatus();
  const { send: complete } = useSendUntilKnown(signUpCompletion);
  const { redirectToResideskPayment } = useResideskRedirect(appLink('/onboarding'));
  return (
    <>
      <LoadingObligoFlowDialog delay={flow ? undefined : null} />
      {flow && (
        <ObligoWidget
          {...flow.session}
          onSignupComplete={() => {
            renewSession();
            // When charges have to be paid before the move-in, only the payment does the task, not this
            // sign-up.
            if (flow.taskId && !gatingActive) complete({ taskId: flow.taskId });
          }}
          redirectToResideskPayment={() => void redirectToResideskPayment(flow.taskId)}
        />
      )}
    </>
  );
}
