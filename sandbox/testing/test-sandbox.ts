import { startTestSandbox, type TestSandbox } from './sandbox-client.ts';

/** Stand-in servers for the unit tests of one file. Each test finds them as they start. */
export function testSandbox(): TestSandbox {
  const sandbox = {} as TestSandbox;
  beforeAll(async () => void Object.assign(sandbox, await startTestSandbox()));
  beforeEach(() => sandbox.reset());
  afterAll(() => sandbox.stop());
  return sandbox;
}
