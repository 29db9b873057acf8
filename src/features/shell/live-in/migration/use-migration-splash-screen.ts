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

/** Whether the resident still has to see the new look introduced. */
export function useMigrationSplashScreen(): boolean {
  const { data } = useQuery({ query: GetUserMigrationStatus, variables: {} });
  return data?.user.__typename === 'User' && data.user.showMigrationSplashScreen;
}
