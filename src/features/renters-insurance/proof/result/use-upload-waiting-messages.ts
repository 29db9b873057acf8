import { graphql } from '@/shared/api/graphql';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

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
  const { data, failure } = useHomeAnswer(uploadWaitingMessagesQuery, { pause, orThrow: false });
  return data?.rentersInsuranceUploadWaitingMessages.messages ?? (failure ? none : undefined);
}
