import { graphql } from '@/shared/api/graphql';
import { useAnswer } from '@/shared/api/use-answer';
import { useResidencyId } from '@/shared/session/session-hooks';

export const uploadWaitingMessagesQuery = graphql(`
  query UploadWaitingMessages($residencyId: ID!) {
    rentersInsuranceUploadWaitingMessages(residencyId: $residencyId) {
      __typename
      ... on RentersInsuranceUploadWaitingMessages {
        messages {
          message
          durationMs
        }
      }
    }
  }
`);

const none: never[] = [];

/** What there is to read while a document is scanned; undefined until known. No screen fails for want of it. */
export function useUploadWaitingMessages({ pause }: { pause: boolean }) {
  const { data, failure } = useAnswer({
    query: uploadWaitingMessagesQuery,
    variables: { residencyId: useResidencyId() },
    pause,
    orThrow: false,
  });
  return data?.rentersInsuranceUploadWaitingMessages.messages ?? (failure ? none : undefined);
}
