import { GetUser } from '@/shared/residency/use-user';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { ask } from './ask-until-answered';

const sandbox = testSandbox();

it('gets an answer on a slow network too', async () => {
  const { client } = await signedInClient(sandbox);
  await sandbox.answer({ field: 'user', delay: 500 });
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  const answer = ask(client, GetUser, {});
  while ((await sandbox.timesAsked('user')) === 0);
  jest.advanceTimersByTime(19_000);
  jest.useRealTimers();
  expect(await answer).toMatchObject({ user: { firstName: 'Daniel' } });
});
