/*
 * Shows a web page on which a call is booked, and tells the parent when that has happened. Both
 * widgets render SchedulingPage, which fetches a one-time token together with any further
 * parameters, builds the address from them and then loads it. What the page posts comes back as
 * text: readJson parses it, and each widget holds it against its own schema before calling its
 * callback. Messages that don't match are dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useClient } from 'urql';
import { z } from 'zod';
import { graphql } from '@/shared/api/graphql';
import { OnboardingError } from '@/shared/errors/errors';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { useCreateOneTimeUseAuthToken } from '@/shared/session/use-create-one-time-use-auth-token';
import { useBaseUrl, useResidencyId, useUserInfo } from '@/shared/session/session-hooks';
import { WebPage } from '@/shared/web-page/web-page';

const CreateKickflipMove = graphql(`
  mutation CreateKickflipMove($residencyId: ID!) {
    createKickflipMove(input: { residencyId: $residencyId }) {
      __typename
      ... on KickflipMoveType {
        schedulingUrl
      }
      ... on Problem {
        message
      }
    }
  }
`);

/**
 * The page's messages arrive untyped, and only this shape counts as a booking. Zod drops keys that
 * aren't named here, so the callback gets an object with `uri` alone.
 */
const bookedEvent = z.object({
  event: z.literal('calendly.event_scheduled'),
  payload: z.object({ invitee: z.object({ uri: z.string() }) }),
});
const bookedCall = z.object({ type: z.literal('kickflip.call_scheduled') });

type CalendlyWidgetProps = { onEventScheduled: (event: { uri: string }) => void };

/** Books a call with the API's own scheduling service. */
export const CalendlyWidget = ({ onEventScheduled }: CalendlyWidgetProps) => (
  <SchedulingPage
    path="/onboarding/utilities/calendly_widget"
    testID="calendly-widget"
    onMessage={(message) => {
      const { data } = bookedEvent.safeParse(message);
      if (data) onEventScheduled(data.payload.invitee);
    }}
  />
);

/** Books a call with the partner, for the move that the server has made there. */
export function KickflipWidget({ onCallScheduled }: { onCallScheduled: () => void }) {
  const client = useClient();
  const residencyId = useResidencyId();
  // Runs alongside the token request in useSignedInAddress. Its result is merged into the page's
  // query, and an error thrown here rejects the whole address and so reaches the error boundary.
  const findMove = async () => {
    const { data, error } = await client.mutation(CreateKickflipMove, { residencyId }).toPromise();
    if (error) throw new OnboardingError(error.message, { cause: error });
    const move = data?.createKickflipMove;
    if (move?.__typename === 'KickflipMoveType' && move.schedulingUrl) {
      return { scheduling_url: move.schedulingUrl };
    }
    // An empty schedulingUrl, a missing answer and any type other than GenericProblem all read "no
    // address".
    const reason = move?.__typename === 'GenericProblem' ? move.message : 'no address';
    throw new OnboardingError(`createKickflipMove problem: ${reason}`);
  };
  return (
    <SchedulingPage
      path="/onboarding/utilities/kickflip_widget"
      testID="kickflip-widget"
      findMore={findMove}
      onMessage={(message) => {
        if (bookedCall.safeParse(message).success) onCallScheduled();
      }}
    />
  );
}

type SchedulingPageProps = {
  path: string;
  /** What else the page has to be told. */
  findMore?: () => Promise<Record<string, string>>;
  onMessage: (message: unknown) => void;
  testID: string;
};

/** A page of the API on which a call is booked. It knows the resident by a token for this one load. */
function SchedulingPage({ path, findMore, onMessage, testID }: SchedulingPageProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.conciergeSchedule' });
  const address = useSignedInAddress(path, findMore);
  // Covers both the time before the address is there and the case that no token was given.
  if (!address) return null;
  return (
    <WebPage
      title={t('title')}
      address={address}
      onMessage={({ data }) => onMessage(readJson(data))}
      style={styles.page}
      testID={testID}
    />
  );
}

function useSignedInAddress(path: string, findMore: SchedulingPageProps['findMore']) {
  const page = useBaseUrl(path);
  const residencyId = useResidencyId();
  const userId = useUserInfo()?.userId ?? '';
  const createToken = useCreateOneTimeUseAuthToken();
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  const [address, setAddress] = useState<string>();

  // An effect event sees the latest values without being a dependency. KickflipWidget passes a new
  // findMore at each render; if the effect depended on it, each render would ask for another token
  // and send the mutation again.
  const findAddress = useEffectEvent(async () => {
    const [token, more] = await Promise.all([createToken('utility_concierge'), findMore?.()]);
    // `more` is spread last, so its entries would win over those of the same name. Where there is
    // no findMore it is undefined and adds nothing.
    const query = { auth_token: token ?? '', residency_id: residencyId, user_id: userId, ...more };
    // Without a token this returns the empty token itself, and no page is loaded. URLSearchParams
    // escapes the values, which scheduling_url needs as an address within an address: a "/" in it
    // becomes "%2F".
    return token && `${page}?${new URLSearchParams(query).toString()}`;
  });
  useEffect(() => {
    findAddress().then(setAddress, throwToErrorBoundary);
  }, [throwToErrorBoundary]);
  return address;
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Text that isn't JSON becomes undefined, which fits neither schema and is therefore ignored.
    return undefined;
  }
}

const styles = StyleSheet.create((theme) => ({
  page: { flexGrow: 1, minHeight: 360, borderRadius: theme.shape.corner.sm },
}));
