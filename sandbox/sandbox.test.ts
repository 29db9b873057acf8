import { startTestSandbox, type TestSandbox } from './testing/sandbox-client';

let sandbox: TestSandbox;
beforeAll(async () => {
  sandbox = await startTestSandbox();
});
afterAll(() => sandbox.stop());

it('signs a resident in', async () => {
  const tokens = await sandbox.signIn('Living in');
  expect(tokens.accessToken.split('.')).toHaveLength(3);
});
