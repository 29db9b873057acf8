import { createActor, waitFor, type ActorRefFrom } from 'xstate';
import { initializeLocalization } from '@/shared/localization/i18n';
import { Datadog } from '@/shared/monitoring/datadog';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { texts } from '@/start-up/texts';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { answersIn, Chat, resident, type Meta } from './chat';
import { historyMachine } from './history-machine';
import { requestSending } from './request-sending';
import { loadAvailabilities } from './visit-times';

const sandbox = testSandbox();
beforeAll(() => initializeLocalization(texts));
beforeEach(() => ResidentStorer.clear());
afterEach(() => {
  for (const history of begun.splice(0)) {
    history.getSnapshot().context.activeActorRef.stop();
    history.stop();
  }
});

const begun: ActorRefFrom<typeof historyMachine>[] = [];

/** Talks with the assistant as a resident does: with words, and with what the last widgets offer. */
async function begin(name: 'Living in' | 'Every kind of home' = 'Living in') {
  const home = name === 'Living in' ? 'living-in' : 'every-kind-current';
  const { client, requestsFor } = await signedInClient(sandbox, name);
  const history = createActor(historyMachine, {
    input: { graphqlClient: client, residencyId: `residency-${home}`, scope: `${name}/${home}` },
  }).start();
  begun.push(history);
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

const shown = ({ chats }: { chats: Chat[] }) => chats.map(({ message }) => message);

/** Up to the button that sends. */
async function answerAll({ choose, say }: Awaited<ReturnType<typeof begin>>) {
  await say('There is a leak under the sink');
  await choose('Water leak');
  await choose('Somewhere else');
  await say('Behind the washer');
  await choose('Yes');
  await choose('No');
  await choose('Yes');
  await choose('Yes');
  await say('The alarm’s code is 4711');
  await choose('Available any time');
}

const leak = {
  description: 'There is a leak under the sink',
  issueId: 'issue-leak',
  permissionToEnter: 'Yes',
  specialInstructions: 'The alarm’s code is 4711',
  tenantAvailability: 'Anytime',
  schedulePreferences: [],
  triageDetails: [
    { key: 'room', value: 'elsewhere' },
    { key: 'room__additional_details', value: 'Behind the washer' },
    { key: 'floor', value: 'yes' },
    { key: 'valve', value: 'no' },
  ],
};

test('one request goes out, with the answers on screen', async () => {
  const intake = await begin();
  const { context, submit, settled, created } = intake;
  expect(shown(context())[0]).toMatch(/^Hi Daniel,/);
  await answerAll(intake);
  submit();
  // Neither a second press nor a changed chip reaches what is on its way.
  submit();
  intake.answer('No', intake.question('permission to enter'), {
    type: 'RadioChipGroupWidget',
    value: 'No',
  });
  await settled();
  expect(context()).toMatchObject({ disableInput: true, responding: false, errorMessage: '' });
  expect(shown(context()).at(-1)).toBe('FINISHED');
  const requests = await created();
  expect(requests).toMatchObject([leak]);
  expect(requests[0]).toMatchObject({
    flowId: context().flowId,
    issuePredictions: [{ id: 'issue-faucet' }, { id: 'issue-leak' }, { id: 'issue-drain' }],
  });
});

test.each([
  [
    'category',
    'Clogged drain',
    ['Yes', 'No', 'Urgent, as soon as possible'],
    {
      issueId: 'issue-drain',
      triageDetails: [],
      specialInstructions: null,
      tenantAvailability: 'Urgent',
    },
  ],
  [
    'Which room',
    'Kitchen',
    ['No', 'No', 'Available any time'],
    {
      triageDetails: [
        { key: 'room', value: 'kitchen' },
        { key: 'floor', value: 'no' },
      ],
      permissionToEnter: 'No',
      specialInstructions: null,
    },
  ],
  [
    'reach the floor',
    'No',
    ['Entry not necessary'],
    {
      triageDetails: [...leak.triageDetails.slice(0, 2), { key: 'floor', value: 'no' }],
      permissionToEnter: 'NotApplicable',
      specialInstructions: null,
      tenantAvailability: 'Urgent',
    },
  ],
  [
    'permission to enter',
    'No',
    ['Available any time'],
    {
      permissionToEnter: 'No',
      specialInstructions: null,
    },
  ],
  ['anything maintenance should know', 'No', ['Available any time'], { specialInstructions: null }],
  ['When do you want', 'Urgent, as soon as possible', [], { tenantAvailability: 'Urgent' }],
])('an earlier answer can be changed: %s', async (question, label, further, changes) => {
  const intake = await begin();
  const { context, choose, submit, settled, created } = intake;
  await answerAll(intake);
  const before = context();
  const place = before.chats.indexOf(intake.question(question));
  await choose(label, question);
  expect(context().chats.slice(0, place + 1)).toEqual(before.chats.slice(0, place + 1));
  expect(context().chats[place]).toBe(before.chats[place]);

  // What has been said after it is gone, and late answers to that with it.
  const remaining = shown(context());
  intake.answer('Late', before.chats.at(-1)!);
  expect(shown(context())).toEqual(remaining);
  for (const next of further) await choose(next);
  submit();
  await settled();
  expect(await created()).toMatchObject([{ ...leak, ...changes }]);
});

test('a lost answer is looked for, and what failed is sent again as the same', async () => {
  requestSending.takesAtMostMs = 300;
  const intake = await begin();
  const { context, submit, settled, created } = intake;
  const field = 'createMaintenanceRequest';
  const replay = async () => {
    intake.history.send({ type: 'ADD_CHAT', value: answersIn(context().chats).at(-1)!.clone() });
    await settled();
  };
  await answerAll(intake);
  const logError = jest.spyOn(Datadog, 'logError');
  for (const answer of [{ problem: 'GenericProblem' }, { status: 503 }]) {
    await sandbox.answer({ field, answer, times: 1 });
    submit();
    await settled();
    expect(context().errorMessage).toBe('Something went wrong. Please try again');
    await replay();
    expect(context().errorMessage).toBe('');
    expect(shown(context()).at(-1)).toBe('All Done!');
  }
  const logged = JSON.stringify(logError.mock.calls);
  expect(logged).toMatch(/GenericProblem.*There was an unexpected problem.*issue-leak/);
  expect(logged).not.toMatch(/sink|washer|4711/);
  await sandbox.answer({ field, answer: { none: 'after' }, times: 1 });
  submit();
  await settled();
  expect(shown(context()).at(-1)).toBe('FINISHED');
  const requests = await created();
  expect(requests).toHaveLength(3);
  expect(requests).toEqual(Array(3).fill(requests[0]));
});

test('visit times are an answer while there are three', async () => {
  const intake = await begin();
  const { context, say, choose, answer, question, submit, settled, created } = intake;
  await say('The oven stays cold');
  await choose('Oven or stove');
  await choose('Electric');
  await choose('The oven');
  await choose('No');
  await choose('Provide preferred times');
  const offered = Object.values(loadAvailabilities(loadAvailabilities())).flatMap(
    ({ timeOptionList }) => Object.values(timeOptionList),
  );
  const select = (value: typeof offered) =>
    answer('Time Selection', question('three time blocks'), {
      type: 'PreferredTimeSelectionWidget',
      value,
    });
  const isDone = () => shown(context()).at(-1) === 'All Done!';

  for (const count of [2, 3, 4, 2, 3]) {
    select(offered.slice(0, count));
    if (count >= 3) await settled();
    expect([count, isDone()]).toEqual([count, count >= 3]);
    expect(intake.history.getSnapshot().context.history).toHaveLength(count >= 3 ? 7 : 6);
  }
  expect(intake.history.getSnapshot().context.shouldAnimate).toBe(true);

  submit();
  await settled();
  expect(await created()).toMatchObject([
    {
      tenantAvailability: 'PreferredTimes',
      schedulePreferences: offered.slice(0, 3).map(({ startAt, endAt }) => ({
        startAt: startAt.toISOString(),
        endAt: endAt.toISOString(),
      })),
    },
  ]);
});

test.each([
  ['a home that may be entered anyway', {}, ['Yes'], 'Yes'],
  ['one with its own association', { propertyType: 'HOA' }, [], 'No'],
])('only what is open is asked: %s', async (_home, property, answers, permissionToEnter) => {
  await sandbox.patchState('Every kind of home', {
    residencies: { 'residency-every-kind-current': { property } },
  });
  const nothing = { answer: { problem: 'GenericProblem' }, times: 1 };
  await sandbox.answer({ field: 'user', ...nothing });
  await sandbox.answer({ field: 'issuePredictions', ...nothing });
  await sandbox.answer({ field: 'issueDescriptors', ...nothing });
  const { context, choose, say, submit, settled, created } = await begin('Every kind of home');
  expect(shown(context())[0]).toMatch(/^Hi Resident,/);
  await say('Something smells odd');
  for (const label of answers) {
    await choose(label);
    await say('The dog is friendly');
  }
  submit();
  await settled();
  expect(await created()).toMatchObject([
    {
      issueId: '',
      permissionToEnter,
      specialInstructions: answers.length > 0 ? 'The dog is friendly' : null,
      tenantAvailability: 'Urgent',
      triageDetails: [],
    },
  ]);
});
