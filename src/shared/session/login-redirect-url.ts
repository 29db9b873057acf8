import type { Client } from '@urql/core';
import { graphql } from '@/shared/api/graphql';

const loginTokenLinkQuery = graphql(`
  query loginTokenLinkQuery {
    loginTokenLinkQuery {
      __typename
      ... on LoginTokenLink {
        tokenLink
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** A link that signs the resident in to the identity service's account pages, once. */
export async function loginRedirectUrl(client: Client): Promise<string> {
  const { data, error } = await client
    .query(loginTokenLinkQuery, {}, { requestPolicy: 'network-only' })
    .toPromise();
  if (error) throw new Error(error.message);
  const answer = data?.loginTokenLinkQuery;
  if (answer?.__typename === 'LoginTokenLink' && answer.tokenLink) return answer.tokenLink;
  throw new Error('Invalid response from Keycloak');
}
