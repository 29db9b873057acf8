import type { Client } from '@urql/core';
import { useCallback } from 'react';
import { useClient } from 'urql';
import { graphql } from '@/shared/api/graphql';
import { isProblem } from '@/shared/api/read-answer';
import { Datadog } from '@/shared/monitoring/datadog';
import { useResidencyId } from '@/shared/session/session-hooks';

const createEventStreamEventMutation = graphql(`
  mutation createEventStreamEventMutation($input: CreateEventStreamEventInput!) {
    createEventStreamEvent(input: $input) {
      __typename
      ... on EventStream {
        eventName
        eventData
      }
    }
  }
`);

type BusinessEvent = { eventName: string; eventData: Record<string, unknown> };
type Api = { client: Client; residencyId: string };

/**
 * Tells the API what a resident did, for the business behind it. Gives true when the server has
 * recorded the event. It never fails, so nobody needs to wait for it.
 */
export async function sendEvent(
  { client, residencyId }: Api,
  { eventName, eventData }: BusinessEvent,
): Promise<boolean> {
  try {
    const input = { eventName, eventData: JSON.stringify(eventData), residencyId };
    const { data, error } = await client
      .mutation(createEventStreamEventMutation, { input })
      .toPromise();
    if (error?.networkError) return false;
    if (error && error.graphQLErrors.length > 0) {
      const message = 'useEventStream: GraphQL error(s) occurred';
      Datadog.addError(new Error(message, { cause: error.graphQLErrors }));
    }
    const answer = data?.createEventStreamEvent;
    if (answer?.__typename === 'EventStream') return true;
    if (answer === undefined || isProblem(answer)) return false;
    throw new Error(`Unexpected answer ${JSON.stringify(answer)}`);
  } catch (cause) {
    Datadog.addError(new Error('useEventStream', { cause }));
    return false;
  }
}

/** The same for a screen, which tells of the selected home. */
export function useEventStream() {
  const client = useClient();
  const residencyId = useResidencyId();
  return useCallback(
    (event: BusinessEvent) => sendEvent({ client, residencyId }, event),
    [client, residencyId],
  );
}
