import type { Client } from '@urql/core';
import { randomUUID } from 'expo-crypto';
import { assign, fromPromise, raise, sendTo, setup, type DoneActorEvent } from 'xstate';
import { i18n } from '@/shared/localization/i18n';
import { MaintenanceBotChat, type Answers, type Chat, type PredictedIssue } from './chat';
import { questionMachine, type QuestionInput } from './question-machine';
import {
  maintenanceRequestAnswerTransformer,
  type AnswersByStep,
  type StepName,
} from './request-answers';
import { sendRequest, type CreatedRequest } from './request-sending';
import {
  authorizedEntryGenerator,
  predictGenerator,
  preferredTimeGenerator,
  preSubmitGenerator,
  triageGenerator,
  welcomeGenerator,
} from './step-generators';

export type ResponderInput = {
  graphqlClient: Client;
  residencyId: string;
  /** As for `sendRequest`. */
  scope: string;
};

type ResponderContext = ResponderInput & {
  /** The same for every try to send this request. */
  flowId: string;
  chats: Chat[];
  disableInput: boolean;
  responding: boolean;
  /** The step to which answers go. */
  currentChild: string;
  answers: AnswersByStep;
  newMaintenanceRequestId: string;
  errorMessage: string;
};

type SubmitInput = ResponderInput & {
  answers: AnswersByStep;
  predictions?: PredictedIssue[];
  flowId: string;
};

export const submitMachine = fromPromise<CreatedRequest, SubmitInput>(({ input }) => {
  const { graphqlClient, residencyId, scope, answers, predictions = [], flowId } = input;
  const request = {
    ...maintenanceRequestAnswerTransformer(answers),
    issuePredictions: predictions,
    flowId,
  };
  return sendRequest(request, scope, { client: graphqlClient, residencyId });
});

const step = (generator: typeof welcomeGenerator) =>
  questionMachine.provide({
    actors: { generator: fromPromise(({ input, signal }) => generator(input, signal)) },
  });

const findPredictions = (chats: readonly Chat[]) => {
  for (const { meta } of chats) if (meta?.type === 'IssuePredictions') return meta.value;
  return undefined;
};

const inputOfStep = ({ context }: { context: ResponderContext }): QuestionInput => ({
  graphqlClient: context.graphqlClient,
  residencyId: context.residencyId,
  lastChat: context.chats.at(-1) ?? null,
});

const isEntryNotNecessary = (chats: readonly Chat[]) =>
  chats.at(-1)?.meta?.value === 'NotApplicable';

const conversation = setup({
  types: {
    context: {} as ResponderContext,
    input: {} as ResponderInput,
    events: {} as { type: 'ADD'; value: Chat },
  },
  actors: {
    welcome: step(welcomeGenerator),
    predict: step(predictGenerator),
    triage: step(triageGenerator),
    authorizedEntry: step(authorizedEntryGenerator),
    preferredTime: step(preferredTimeGenerator),
    preSubmit: step(preSubmitGenerator),
    submit: submitMachine,
  },
  actions: {
    keepAnswers: assign({
      answers: ({ context }, { step: name, answers }: { step: StepName; answers: Answers }) => ({
        ...context.answers,
        [name]: answers,
      }),
    }),
  },
});

/** Asks the questions of a step, keeps the answers, and leads on to the next one, unless it is the last. */
const askingStep = (
  name: StepName,
  next: StepName | 'preSubmit',
  isLast = (_chats: readonly Chat[]) => false,
) => {
  const keepAnswers = {
    type: 'keepAnswers',
    params: ({ event }: { event: DoneActorEvent<Answers> }) => ({
      step: name,
      answers: event.output,
    }),
  } as const;
  return conversation.createStateConfig({
    entry: assign({ currentChild: name }),
    invoke: {
      src: name,
      id: name,
      input: inputOfStep,
      onDone: [
        {
          guard: ({ context }) => isLast(context.chats),
          target: 'preSubmit',
          actions: keepAnswers,
        },
        { target: next, actions: keepAnswers },
      ],
    },
  });
};

/** One conversation: asks step after step, and sends the request at its end. */
export const responderMachine = conversation.createMachine({
  context: ({ input }) => ({
    ...input,
    flowId: randomUUID(),
    chats: [],
    disableInput: true,
    responding: true,
    currentChild: 'welcome',
    answers: { welcome: {}, predict: {}, triage: {}, authorizedEntry: {}, preferredTime: {} },
    newMaintenanceRequestId: '',
    errorMessage: '',
  }),
  on: {
    ADD: [
      {
        guard: ({ event }) => event.value.from.type === 'user',
        actions: [
          assign(({ context, event }) => ({
            chats: [...context.chats, event.value],
            disableInput: true,
            responding: true,
          })),
          sendTo(
            ({ context }) => context.currentChild,
            ({ event }) => ({ type: 'NEXT', value: event.value }),
          ),
        ],
      },
      {
        actions: assign(({ context, event }) => ({
          chats: [...context.chats, event.value],
          disableInput: event.value.interactions.length > 0,
          responding: false,
        })),
      },
    ],
  },
  initial: 'welcome',
  states: {
    welcome: askingStep('welcome', 'predict'),
    predict: askingStep('predict', 'triage'),
    triage: askingStep('triage', 'authorizedEntry'),
    authorizedEntry: askingStep('authorizedEntry', 'preferredTime', isEntryNotNecessary),
    preferredTime: askingStep('preferredTime', 'preSubmit'),
    preSubmit: {
      entry: assign({ currentChild: 'preSubmit' }),
      invoke: { src: 'preSubmit', id: 'preSubmit', input: inputOfStep, onDone: 'submit' },
    },
    submit: {
      entry: assign({ currentChild: 'submit', responding: false }),
      invoke: {
        src: 'submit',
        id: 'submit',
        input: ({ context }) => {
          const { graphqlClient, residencyId, scope, answers, flowId, chats } = context;
          const predictions = findPredictions(chats);
          return { graphqlClient, residencyId, scope, answers, flowId, predictions };
        },
        onDone: {
          target: 'afterSubmit',
          actions: assign({
            newMaintenanceRequestId: ({ event }) => event.output.id,
            errorMessage: '',
          }),
        },
        onError: {
          actions: assign({
            newMaintenanceRequestId: '',
            errorMessage: () => i18n.t('maintenance:requestChat.notSent'),
          }),
        },
      },
    },
    afterSubmit: {
      entry: [
        assign({ currentChild: 'afterSubmit' }),
        raise(({ context }) => ({ type: 'ADD' as const, value: farewell(context) })),
      ],
    },
  },
});

/** Leads back to the lists, where the new request slides in. */
const farewell = ({ chats, newMaintenanceRequestId }: ResponderContext) =>
  new MaintenanceBotChat('FINISHED', {
    parent: chats.at(-1),
    hidden: true,
    interactions: [{ type: 'RedirectWidget', options: [wayToRequest(newMaintenanceRequestId)] }],
  });

export const wayToRequest = (id: string) => ({
  label: 'href',
  value: `/maintenance/current-requests?newId=${id}`,
});
