import { createActor, waitFor } from 'xstate';
import { initializeLocalization } from '@/shared/localization/i18n';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { texts } from '@/start-up/texts';
import { startTestSandbox, type TestSandbox } from '../../../../sandbox/testing/sandbox-client';
import { Chat, resident, type Meta } from './chat';
import { historyMachine } from './history-machine';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));

let sandbox: TestSandbox;
beforeAll(async () => {
  initializeLocalization(texts);
  sandbox = await startTestSandbox();
});
beforeEach(async () => {
  ResidentStorer.clear();
  await sandbox.reset();
});
afterAll(() => sandbox.stop());

/** Talks with the assistant as a resident does: with words, and with what the last widgets offer. */
async function begin(name: 'Living in' | 'Every kind of home' = 'Living in') {
  const home = name === 'Living in' ? 'living-in' : 'every-kind-current';
  const { client, requestsFor } = await signedInClient(sandbox, name);
  const history = createActor(historyMachine, {
    input: { graphqlClient: client, residencyId: `residency-${home}`, userId: name },
  }).start();
  const conversation = () => history.getSnapshot().context.activeActorRef;
  const context = () => conversation().getSnapshot().context;
  const settled = async () => {
    await waitFor(conversation(), (snapshot) => {
      const { responding, chats, errorMessage } = snapshot.context;
      const isAsked = !responding && chats.at(-1)?.from.type === 'external';
      return (isAsked && chats.length > 1) || errorMessage !== '';
    });
  };
  const answer = (message: string, parent: Chat, meta?: Meta) =>
    history.send({ type: 'ADD_CHAT', value: new Chat(message, { from: resident, parent }, meta) });
  const question = (words: string) => {
    const found = context().chats.findLast(({ message }) => message.includes(words));
    if (!found) throw new Error(`Nobody has asked: ${words}`);
    return found;
  };
  /** A chip of the last question, or of the one with these words. */
  const choose = async (label: string, words?: string) => {
    const asked = words ? question(words) : context().chats.at(-1)!;
    const { type, options } = asked.interactions[0]!;
    const option = options.find((offered) => offered.label === label);
    if (!option) throw new Error(`No chip says: ${label}`);
    answer(label, asked, { type, value: option.id ?? option.value } as Meta);
    await settled();
  };
  const say = async (words: string) => {
    answer(words, context().chats.at(-1)!);
    await settled();
  };
  const submit = () =>
    answer('SUBMIT', question('All Done!'), { type: 'SubmitWidget', value: null });
  const created = async () =>
    (await requestsFor('createMaintenanceRequest')).map(
      ({ variables }) => (variables as { input: { request: object } }).input.request,
    );
  await settled();
  return {
    history,
    context,
    conversation,
    settled,
    answer,
    question,
    choose,
    say,
    submit,
    created,
  };
}

test('what is sent says what the answers on screen say', async () => {
  const { context, choose, say, submit, settled, created } = await begin();
  expect(context().chats[0]!.message).toMatch(/^Hi Daniel,/);
  await say('There is a leak under the sink');
  await choose('Water leak');
  await choose('Somewhere else');
  await say('Behind the washer');
  await choose('No');
  await choose('Yes');
  await choose('Yes');
  await say('The alarm’s code is 4711');
  await choose('Available any time');
  submit();
  await settled();
  expect(context()).toMatchObject({ disableInput: true, responding: false, errorMessage: '' });
  expect(context().chats.at(-1)).toMatchObject({ message: 'FINISHED', hidden: true });
  expect(await created()).toMatchObject([
    {
      description: 'There is a leak under the sink',
      issueId: 'issue-leak',
      permissionToEnter: 'Yes',
      specialInstructions: 'The alarm’s code is 4711',
      tenantAvailability: 'Anytime',
      schedulePreferences: [],
      triageDetails: [
        { key: 'room', value: 'elsewhere' },
        { key: 'room__additional_details', value: 'Behind the washer' },
        { key: 'floor', value: 'no' },
      ],
    },
  ]);
});
