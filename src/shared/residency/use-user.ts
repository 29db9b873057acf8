import { graphql } from '@/shared/api/graphql';
import { useQuery } from '@/shared/api/use-query';

export const GetUser = graphql(`
  query UserQuery {
    user {
      __typename
      ... on User {
        id
        fullName
        firstName
        lastName
        phoneNumber
        email
      }
    }
  }
`);

/** Who is signed in, as the API knows them. */
export const useUser = () => useQuery({ query: GetUser, variables: {} });
