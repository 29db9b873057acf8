import { useEffect, useState } from 'react';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { ObligoError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useResidencyId } from '@/shared/session/session-hooks';
import { readOutcome, sendMutation, type Api, type Outcome } from '@/shared/outbox/sending';
import type { ObligoSession } from './widget-page';

const OnboardingData = graphql(`
  query OnboardingData($residencyId: ID!) {
    securityDepositAlternativeSettings(residencyId: $residencyId) {
      __typename
      ... on SecurityDepositAlternativeSettings {
        id
        clientId
        sdkUrl
      }
      ... on Problem {
        message
      }
      ... on IneligibleUserProblem {
        message
      }
    }
  }
`);

const CreateObligoSession = graphql(`
  mutation CreateObligoSession($input: SecurityDepositAlternativeCreateObligoSessionInput!) {
    securityDepositAlternativeCreateObligoSession(input: $input) {
      __typename
      ... on SecurityDepositAlternativeObligoSession {
        token
      }
      ... on Problem {
        message
      }
    }
  }
`);

const createSession = (api: Api) =>
  sendMutation(
    api,
    CreateObligoSession,
    { input: { residencyId: api.residencyId } },
    'SecurityDepositAlternativeObligoSession',
  );

/** All that the partner's flow of a home needs, each part asked for this home. */
async function prepareFlow(api: Api): Promise<ObligoSession> {
  const { client, residencyId } = api;
  const [home, opened] = await Promise.all([
    // Asks the server, as a known address of the partner's script may be out of date.
    client.query(OnboardingData, { residencyId }, { requestPolicy: 'network-only' }).toPromise(),
    createSession(api),
  ]);
  const settings = home.data?.securityDepositAlternativeSettings;
  const { clientId, sdkUrl } = expect(
    readOutcome(home, settings, 'SecurityDepositAlternativeSettings'),
  );
  return { sdkUrl, clientId, obligoSessionToken: expect(opened).token };
}

function expect<Answer>(outcome: Outcome<Answer>): Answer {
  if (outcome.is === 'arrived') return outcome.answer;
  throw new ObligoError(outcome.error.message, { cause: outcome.error });
}

/**
 * Prepares the partner's flow once for each visit, so that a sign-up, which ends the offer, doesn't close it.
 * `session` is missing until then.
 */
export function useObligoSession() {
  const client = useClient();
  const residencyId = useResidencyId();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const [session, setSession] = useState<ObligoSession>();
  useEffect(() => {
    prepareFlow({ client, residencyId }).then(setSession, throwToErrorBoundary);
  }, [client, residencyId, throwToErrorBoundary]);
  return { session, renewSession: () => void createSession({ client, residencyId }) };
}
