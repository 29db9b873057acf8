import { appLink } from '@/shared/navigation/app-link';
import { useTaskWriter } from '@/shared/residency/move-in-task-writer';
import { LoadingObligoFlowDialog } from './loading-obligo-flow-dialog';
import { LoadingSpinner } from './loading-spinner';
import { ObligoWidget } from './obligo-widget';
import { useObligoSession } from './use-obligo-session';
import { useResideskRedirect } from './use-residesk-redirect';

export function SecurityDepositAlternativeEnrollRoute() {
  const { session, renewSession } = useObligoSession();
  const writeTask = useTaskWriter();
  const { fetching, redirectToResideskPayment } = useResideskRedirect(appLink('/onboarding'));
  return (
    <>
      <LoadingObligoFlowDialog delay={session ? undefined : null} />
      {session && (
        <ObligoWidget
          {...session}
          onSignupComplete={() => {
            renewSession();
            writeTask('chargesSettled');
          }}
          redirectToResideskPayment={() => void redirectToResideskPayment()}
        />
      )}
      {fetching && <LoadingSpinner />}
    </>
  );
}
