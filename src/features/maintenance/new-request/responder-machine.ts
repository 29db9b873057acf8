import type { Client } from '@urql/core';
import { randomUUID } from 'expo-crypto';
import { assign, fromPromise, raise, sendTo, setup } from 'xstate';
import { MaintenanceBotChat, type Answers, type Chat, type PredictedIssue } from './chat';
import { questionMachine, type QuestionInput } from './question-machine';
import {
  maintenanceRequestAnswerTransformer,
  type AnswersByStep,
  type StepName,
} from './request-answers';
import { sendRequest, type CreatedRequest, type Owner } from './request-sending';
import {
  authorizedEntryGenerator,
  predictGenerator,
  preferredTimeGenerator,
  preSubmitGenerator,
  triageGenerator,
  welcomeGenerator,
} from './step-generators';
import { SUBMISSION_ERROR } from './submission-error';

export type ResponderInput = Owner & { graphqlClient: Client };

export type ResponderContext = ResponderInput & {
  /** Of all tries to send this request. */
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
  const { graphqlClient, residencyId, userId, answers, predictions = [], flowId } = input;
  const request = {
    ...maintenanceRequestAnswerTransformer(answers),
    issuePredictions: predictions,
    flowId,
  };
  return sendRequest(request, { client: graphqlClient, residencyId, userId });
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

const isEntryNotNecessary = ({ permission_to_enter: permission }: Answers) =>
  permission?.meta?.value === 'NotApplicable';

/** One conversation: asks step after step, and sends the request at its end. */
export const responderMachine = setup({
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
}).createMachine({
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
    welcome: {
      entry: assign({ currentChild: 'welcome' }),
      invoke: {
        src: 'welcome',
        id: 'welcome',
        input: inputOfStep,
        onDone: {
          target: 'predict',
          actions: {
            type: 'keepAnswers',
            params: ({ event }) => ({ step: 'welcome', answers: event.output }),
          },
        },
      },
    },
    predict: {
      entry: assign({ currentChild: 'predict' }),
      invoke: {
        src: 'predict',
        id: 'predict',
        input: inputOfStep,
        onDone: {
          target: 'triage',
          actions: {
            type: 'keepAnswers',
            params: ({ event }) => ({ step: 'predict', answers: event.output }),
          },
        },
      },
    },
    triage: {
      entry: assign({ currentChild: 'triage' }),
      invoke: {
        src: 'triage',
        id: 'triage',
        input: inputOfStep,
        onDone: {
          target: 'authorizedEntry',
          actions: {
            type: 'keepAnswers',
            params: ({ event }) => ({ step: 'triage', answers: event.output }),
          },
        },
      },
    },
    authorizedEntry: {
      entry: assign({ currentChild: 'authorizedEntry' }),
      invoke: {
        src: 'authorizedEntry',
        id: 'authorizedEntry',
        input: inputOfStep,
        onDone: [
          {
            guard: ({ event }) => isEntryNotNecessary(event.output),
            target: 'preSubmit',
            actions: {
              type: 'keepAnswers',
              params: ({ event }) => ({ step: 'authorizedEntry', answers: event.output }),
            },
          },
          {
            target: 'preferredTime',
            actions: {
              type: 'keepAnswers',
              params: ({ event }) => ({ step: 'authorizedEntry', answers: event.output }),
            },
          },
        ],
      },
    },
    preferredTime: {
      entry: assign({ currentChild: 'preferredTime' }),
      invoke: {
        src: 'preferredTime',
        id: 'preferredTime',
        input: inputOfStep,
        onDone: {
          target: 'preSubmit',
          actions: {
            type: 'keepAnswers',
            params: ({ event }) => ({ step: 'preferredTime', answers: event.output }),
          },
        },
      },
    },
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
          const { graphqlClient, residencyId, userId, answers, flowId, chats } = context;
          const predictions = findPredictions(chats);
          return { graphqlClient, residencyId, userId, answers, flowId, predictions };
        },
        onDone: {
          target: 'afterSubmit',
          actions: assign({
            newMaintenanceRequestId: ({ event }) => event.output.id,
            errorMessage: '',
          }),
        },
        onError: {
          actions: assign({ newMaintenanceRequestId: '', errorMessage: SUBMISSION_ERROR }),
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
