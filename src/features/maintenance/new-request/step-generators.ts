import type { Client } from '@urql/core';
import { i18n } from '@/shared/localization/i18n';
import { GetUser } from '@/shared/residency/use-user';
import { GetResidency } from '../use-maintenance-policy';
import { askOrGoOn } from './ask-or-go-on';
import {
  MaintenanceBotChat,
  setParent,
  type Chat,
  type IntakeQuestion,
  type WidgetOption,
} from './chat';
import {
  GetIssueDescriptors,
  GetIssuePredictions,
  getMaintenanceSetting,
  GetTriageQuestions,
} from './documents';
import { ADDITIONAL_DETAILS } from './request-answers';

export type GeneratorInput = {
  /** The last message when the step began. */
  chat: Chat | null;
  client: Client;
  residencyId: string;
};

/** Gives the questions of one step. Where the server has nothing to ask, there are none. */
type Generator = (input: GeneratorInput, signal: AbortSignal) => Promise<IntakeQuestion[]>;

/** The greeting doesn't wait any longer for the name. */
const LONGEST_WAIT_FOR_NAME_MS = 3_000;

const writeTexts = () => i18n.getFixedT(null, 'maintenance', 'requestChat');

const chips = (options: WidgetOption[]) => [{ type: 'RadioChipGroupWidget' as const, options }];
const chip = (trackingId: string, label: string, value: string) => ({ label, value, trackingId });

export const welcomeGenerator: Generator = async ({ chat, client }) => {
  const inTime = { timeLimitMs: LONGEST_WAIT_FOR_NAME_MS };
  const { data } = await client.query(GetUser, {}, inTime).toPromise();
  const t = writeTexts();
  const user = data?.user;
  const name = (user?.__typename === 'User' && user.firstName) || t('introDefaultName');
  const messages = [t('intro1', { name }), t('intro2')]
    .filter((text) => text !== '')
    .map((text) => new MaintenanceBotChat(text));
  return setParent(messages, chat).map((message, place) => {
    const isLast = place === messages.length - 1;
    return {
      chat: message,
      waitForReply: isLast,
      key: isLast ? 'description' : `q${place + 1}`,
    };
  });
};

export const predictGenerator: Generator = async ({ chat, client, residencyId }, signal) => {
  if (!chat) return [];
  const description = chat.message;
  const [described, predicted] = await Promise.all([
    askOrGoOn(client, GetIssueDescriptors, { residencyId }, signal),
    askOrGoOn(client, GetIssuePredictions, { residencyId, description }, signal),
  ]);
  const issues =
    described?.issueDescriptors.__typename === 'IssueDescriptors'
      ? described.issueDescriptors.issues
      : [];
  const predictions =
    predicted?.issuePredictions.__typename === 'IssuePredictions'
      ? predicted.issuePredictions.predictions
      : [];
  // Without a category to choose, nobody could go on from that question.
  if (issues.length + predictions.length === 0) return [];

  const options = [
    ...predictions.map(({ id, label }) => chip(`issue-prediction-${id}`, label, id)),
    ...issues.map(({ id, label }) => ({ label, value: 'other', id, trackingId: `issue-${id}` })),
  ];
  const question = new MaintenanceBotChat(
    writeTexts()('prediction'),
    { parent: chat, interactions: [{ type: 'RadioChipsWithOtherModalWidget', options }] },
    {
      type: 'IssuePredictions',
      value: predictions.map(({ id, confidence }) => ({ id, confidence })),
    },
  );
  return [{ chat: question, waitForReply: true, key: 'issue' }];
};

export const triageGenerator: Generator = async ({ chat, client, residencyId }, signal) => {
  if (chat?.meta?.type !== 'RadioChipsWithOtherModalWidget') return [];
  const issueId = chat.meta.value;
  const answer = await askOrGoOn(client, GetTriageQuestions, { residencyId, issueId }, signal);
  if (answer?.triageDetails.__typename !== 'TriageDetails') return [];

  return answer.triageDetails.triageDetails.flatMap(
    ({ key, label, options, conditionalOn, additionalDetails }) => {
      // Nobody could get past it.
      if (options.length === 0) return [];
      const question: IntakeQuestion = {
        chat: new MaintenanceBotChat(label, {
          parent: chat,
          interactions: chips(
            options.map((option) => chip(`triage-${option.key}`, option.label, option.key)),
          ),
        }),
        waitForReply: true,
        key,
        condition: conditionalOn
          ? { key: conditionalOn.triageDetailKey, value: conditionalOn.triageDetailOptionKey }
          : undefined,
      };
      if (!additionalDetails) return question;
      const { inputLabel, optionKey } = additionalDetails;
      const addition: IntakeQuestion = {
        chat: new MaintenanceBotChat(inputLabel, {
          parent: question.chat,
          hidden: inputLabel === label,
        }),
        waitForReply: true,
        key: key + ADDITIONAL_DETAILS,
        condition: { key, value: optionKey },
      };
      return [question, addition];
    },
  );
};

export const authorizedEntryGenerator: Generator = async (
  { chat, client, residencyId },
  signal,
) => {
  if (!chat) return [];
  const answer = await askOrGoOn(client, GetResidency, { residencyId }, signal);
  const property = answer?.residency.__typename === 'Residency' && answer.residency.property;
  if (!property || property.__typename !== 'Property' || property.propertyType === 'HOA') return [];
  if (property.entryPreauthorized) return entryNotes(chat);

  const t = i18n.getFixedT(
    null,
    'maintenance',
    'requestChat.authorizedEntry.questionPermissionToEnter',
  );
  const permission = new MaintenanceBotChat(t('label'), {
    parent: chat,
    interactions: chips([
      chip('entry-permission-to-enter-yes', t('yes'), 'Yes'),
      chip('entry-permission-to-enter-no', t('no'), 'No'),
      chip('entry-permission-to-enter-not-applicable', t('entryNotNecessary'), 'NotApplicable'),
    ]),
  });
  return [
    { chat: permission, waitForReply: true, key: 'permission_to_enter' },
    ...entryNotes(permission, { key: 'permission_to_enter', value: 'Yes' }),
  ];
};

/** Asks whether there is something to know, and then what: only the text field asks the second question. */
function entryNotes(parent: Chat, condition?: IntakeQuestion['condition']): IntakeQuestion[] {
  const t = i18n.getFixedT(null, 'maintenance', 'requestChat.authorizedEntry');
  const anythingToKnow = new MaintenanceBotChat(t('questionAnythingToKnow.label'), {
    parent,
    interactions: chips([
      chip('entry-anything-to-know-yes', t('questionAnythingToKnow.yes'), 'yes'),
      chip('entry-anything-to-know-no', t('questionAnythingToKnow.no'), 'no'),
    ]),
  });
  const instructions = new MaintenanceBotChat(
    t('questionAdditionalDetails.label'),
    { parent: anythingToKnow, hidden: true },
    { type: 'Secret', value: null },
  );
  return [
    { chat: anythingToKnow, waitForReply: true, key: 'anything_to_know', condition },
    {
      chat: instructions,
      waitForReply: true,
      key: 'special_instructions',
      condition: { key: 'anything_to_know', value: 'yes' },
    },
  ];
}

export const preferredTimeGenerator: Generator = async ({ chat, client, residencyId }, signal) => {
  if (!chat) return [];
  const answer = await askOrGoOn(client, getMaintenanceSetting, { residencyId }, signal);
  const setting = answer?.maintenanceSetting;
  if (setting?.__typename !== 'MaintenanceSetting' || !setting.preferredTimesEnabled) return [];

  const t = i18n.getFixedT(null, 'maintenance', 'requestChat.preferredTime.questionWhenToComeIn');
  const preferredTime = new MaintenanceBotChat(t('label'), {
    parent: chat,
    interactions: chips([
      chip('preferred-times-provide-times', t('provideTimes'), 'PreferredTimes'),
      chip('preferred-times-any-time', t('anyTime'), 'Anytime'),
      chip('preferred-times-urgent', t('urgent'), 'Urgent'),
    ]),
  });
  const schedule = new MaintenanceBotChat(writeTexts()('preferredTime.selectTimes.label'), {
    parent: preferredTime,
    interactions: [{ type: 'PreferredTimeSelectionWidget', options: [] }],
  });
  return [
    { chat: preferredTime, waitForReply: true, key: 'preferred_time' },
    {
      chat: schedule,
      waitForReply: true,
      key: 'schedule',
      condition: { key: 'preferred_time', value: 'PreferredTimes' },
    },
  ];
};

export const preSubmitGenerator: Generator = async ({ chat }) => {
  const button = new MaintenanceBotChat('All Done!', {
    parent: chat,
    hidden: true,
    interactions: [
      {
        type: 'SubmitWidget',
        options: [{ label: writeTexts()('preSubmit.buttonLabel'), value: '' }],
      },
    ],
  });
  return [{ chat: button, waitForReply: true, key: 'submitButton' }];
};
