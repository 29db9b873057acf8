import { useEffect, useState } from 'react';
import { isProblem } from '@/shared/api/read-answer';
import { useAnswer } from '@/shared/api/use-answer';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { useResidencyId } from '@/shared/session/session-hooks';
import { extractBesteggData, lacksToken } from '../instalments/lender-offer';
import { Home } from './home';
import type { HomePermissions } from './home-permissions';
import { HomeLoaderErrorView, HomeLoading, useReportLoadFailure } from './home-loading';
import { paymentsRootQuery, readPaymentsRoot, type PaymentsRoot } from './payments-root';

/** Loads what the page goes by, and reads it again at each visit. */
export function HomeLoader({ permissions }: { permissions: HomePermissions }) {
  const {
    data: answer,
    failure,
    isAsking,
  } = useAnswer({
    query: paymentsRootQuery,
    variables: {
      residencyId: useResidencyId(),
      includeFlexibleRent: permissions.allowsBestegg,
    },
    asksOnFocus: true,
    inParts: true,
  });
  // When the flags change, the query does too, and has no answer at first: until then the page shows the last
  // one.
  const [data, setData] = useState(answer);
  if (answer && answer !== data) setData(answer);
  useReportLoadFailure('HomeLoader', data ? undefined : failure);
  useReportPendingPaymentsFailure(data);
  useReportMissingToken(data);

  if (!data) return failure ? <HomeLoaderErrorView /> : <HomeLoading />;
  return (
    <Home
      {...readPaymentsRoot(data)}
      lenderOffer={extractBesteggData(data.besteggEnrollment)}
      isAsking={isAsking}
      pendingPaymentsWarningEnabled={permissions.allowsPendingPaymentsWarning}
      paymentHistoryEnabled={permissions.allowsPaymentHistory}
      showMyWallet={permissions.allowsWallet}
      showScheduledPayments={permissions.allowsScheduledPayments}
    />
  );
}

function useReportPendingPaymentsFailure(data: PaymentsRoot | undefined) {
  const answer = data?.immediatePendingPayments;
  const isMissing = data !== undefined && !answer;
  const graphqlMessage = isProblem(answer) ? answer.message : undefined;
  useEffect(() => {
    if (isMissing) Datadog.logError('Payments.HomeLoader: Pending payments returned null');
    if (graphqlMessage !== undefined) {
      Datadog.logError('Payments.HomeLoader: Pending payments query error', { graphqlMessage });
    }
  }, [isMissing, graphqlMessage]);
}

function useReportMissingToken(data: PaymentsRoot | undefined) {
  const isMissing = lacksToken(data?.besteggEnrollment);
  useWhen(isMissing, () =>
    Datadog.logError(
      'BesteggStatusCard: BestEgg token is missing but status card should be shown.',
    ),
  );
}
