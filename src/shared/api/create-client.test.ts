import { startTestSandbox, type TestSandbox } from '../../../sandbox/testing/sandbox-client';
import { createGraphQLClient } from './create-client';
import { graphql } from './graphql';

const featuresQuery = graphql(`
  query FeaturesTest($residencyId: ID!) {
    features(residencyId: $residencyId) {
      __typename
      ... on Features {
        features {
          id
          enabled
        }
      }
    }
  }
`);

let sandbox: TestSandbox;
beforeAll(async () => {
  sandbox = await startTestSandbox();
});
afterAll(() => sandbox.stop());

test('it', async () => {
  console.log(String(fetch).slice(0, 300));
  const { accessToken } = await sandbox.signIn('Living in');
  const client = createGraphQLClient({
    url: `${sandbox.url}/graphql`,
    getAccessToken: async () => accessToken,
    isTokenExpired: () => false,
    onSessionRevoked: () => {},
  });
  const result = await client.query(featuresQuery, { residencyId: '1' }).toPromise();
  console.log(result.data, result.error);
  console.log(JSON.stringify(await sandbox.requests(), null, 1));
});
