import { useState } from 'react';
import { graphql } from '@/shared/api/graphql';
import { useQuery } from '@/shared/api/use-query';

const GetUserMigrationStatus = graphql(`
  query GetUserMigrationStatus {
    user {
      __typename
      ... on User {
        id
        showMigrationSplashScreen
      }
    }
  }
`);

/**
 * Whether the resident still has to see the new look introduced. What the server has last said counts
 * while it is asked again, and when it fails.
 */
export function useMigrationSplashScreen(): boolean {
  const { data } = useQuery({ query: GetUserMigrationStatus, variables: {} });
  const [known, setKnown] = useState(false);
  const said = data?.user.__typename === 'User' ? data.user.showMigrationSplashScreen : known;
  if (said !== known) setKnown(said);
  return said;
}
