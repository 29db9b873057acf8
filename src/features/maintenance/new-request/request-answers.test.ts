import { addHours } from 'date-fns/addHours';
import { initializeLocalization } from '@/shared/localization/i18n';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { texts } from '@/start-up/texts';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { Chat, resident, type Answers, type IntakeQuestion, type Meta } from './chat';
import { maintenanceRequestAnswerTransformer } from './request-answers';
import {
  authorizedEntryGenerator,
  preferredTimeGenerator,
  welcomeGenerator,
} from './step-generators';

const sandbox = testSandbox();
beforeAll(() => initializeLocalization(texts));

const say = (words: string, meta?: Meta) => new Chat(words, { from: resident }, meta);
const startAt = addHours(new Date(), 24);

/** The first chip, or else some words. */
function answerTo({ chat: { interactions } }: IntakeQuestion) {
  const [widget] = interactions;
  if (widget?.type === 'PreferredTimeSelectionWidget') {
    return say('', { type: widget.type, value: [{ startAt, endAt: addHours(startAt, 2) }] });
  }
  return say('words', widget && ({ type: widget.type, value: widget.options[0]?.value } as Meta));
}

const none = { welcome: {}, predict: {}, triage: {}, authorizedEntry: {}, preferredTime: {} };

test.each([
  ['welcome', welcomeGenerator],
  ['authorizedEntry', authorizedEntryGenerator],
  ['preferredTime', preferredTimeGenerator],
])('Each answer of "%s" is sent, or leads to another question', async (step, generate) => {
  const { client } = await signedInClient(sandbox);
  const input = { chat: say('It drips'), client, residencyId: 'residency-living-in' };
  const asked = await generate(input, new AbortController().signal);
  const questions = asked.filter(({ waitForReply }) => waitForReply);
  const answers = questions.map((question) => [question.key, answerTo(question)] as const);
  const requestOf = (given: Answers) =>
    JSON.stringify(maintenanceRequestAnswerTransformer({ ...none, [step]: given }));

  const isLost = (key: string) =>
    !questions.some(({ condition }) => condition?.key === key) &&
    requestOf(Object.fromEntries(answers)) ===
      requestOf(Object.fromEntries(answers.filter(([other]) => other !== key)));
  expect(questions.length).toBeGreaterThan(0);
  expect(questions.map(({ key }) => key).filter(isLost)).toEqual([]);
});
