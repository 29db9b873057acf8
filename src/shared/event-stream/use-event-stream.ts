import { useCallback } from 'react';
import { useMutation } from 'urql';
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

/**
 * Tells the API what a resident did, for the business behind it. Gives true when the server has
 * recorded the event. It never fails, so nobody needs to wait for it.
 */
export function useEventStream() {
  const [, createEvent] = useMutation(createEventStreamEventMutation);
  const residencyId = useResidencyId();

  return useCallback(
    async ({ eventName, eventData }: BusinessEvent): Promise<boolean> => {
      try {
        const input = { eventName, eventData: JSON.stringify(eventData), residencyId };
        const { data, error } = await createEvent({ input });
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
    },
    [createEvent, residencyId],
  );
}
