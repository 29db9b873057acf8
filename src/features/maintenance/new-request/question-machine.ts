import type { Client } from '@urql/core';
import { assign, fromPromise, sendParent, setup } from 'xstate';
import { Datadog } from '@/shared/monitoring/datadog';
import { MaintenanceBotChat, valueOf, type Answers, type Chat, type IntakeQuestion } from './chat';
import type { GeneratorInput } from './step-generators';

export type QuestionInput = {
  graphqlClient: Client;
  residencyId: string;
  /** The last message when the step began. */
  lastChat: Chat | null;
};

type QuestionContext = QuestionInput & {
  questions: IntakeQuestion[];
  currentQuestionIndex: number;
  shouldPause: boolean;
  answers: Answers;
};

const currentQuestion = ({ questions, currentQuestionIndex }: QuestionContext) =>
  questions[currentQuestionIndex];

function isUncalledFor({ condition }: IntakeQuestion, answers: Answers) {
  if (!condition?.key || !condition.value) return false;
  const answer = answers[condition.key];
  return !answer || valueOf(answer) !== condition.value;
}

const freshCopy = ({ message, meta, parent, interactions, hidden }: Chat) =>
  new MaintenanceBotChat(message, { parent, interactions, hidden }, meta);

/** One step of the conversation: sends its questions one by one and gathers the answers. */
export const questionMachine = setup({
  types: {
    context: {} as QuestionContext,
    input: {} as QuestionInput,
    events: {} as { type: 'NEXT'; value: Chat },
    output: {} as Answers,
  },
  actors: {
    /** Each step brings its own. */
    generator: fromPromise<IntakeQuestion[], GeneratorInput>(async () => []),
  },
}).createMachine({
  context: ({ input }) => ({
    ...input,
    questions: [],
    currentQuestionIndex: 0,
    shouldPause: false,
    answers: {},
  }),
  initial: 'generate',
  states: {
    generate: {
      invoke: {
        src: 'generator',
        input: ({ context: { lastChat, graphqlClient, residencyId } }) => ({
          chat: lastChat,
          client: graphqlClient,
          residencyId,
        }),
        onDone: {
          target: 'chatting',
          actions: assign({ questions: ({ event }) => event.output }),
        },
        onError: {
          target: 'done',
          actions: ({ event }) =>
            Datadog.logError('Maintenance intake: a step has no questions', { error: event.error }),
        },
      },
    },
    chatting: {
      always: [
        { guard: ({ context }) => context.shouldPause, target: 'waiting' },
        { guard: ({ context }) => !currentQuestion(context), target: 'done' },
        {
          guard: ({ context }) => isUncalledFor(currentQuestion(context)!, context.answers),
          actions: assign({
            currentQuestionIndex: ({ context }) => context.currentQuestionIndex + 1,
          }),
        },
        {
          actions: [
            sendParent(({ context }) => ({
              type: 'ADD',
              value: freshCopy(currentQuestion(context)!.chat),
            })),
            assign(({ context }) => ({
              currentQuestionIndex: context.currentQuestionIndex + 1,
              shouldPause: currentQuestion(context)!.waitForReply ?? false,
            })),
          ],
        },
      ],
    },
    waiting: {
      on: {
        NEXT: {
          target: 'chatting',
          actions: assign(({ context, event }) => ({
            answers: {
              ...context.answers,
              [context.questions[context.currentQuestionIndex - 1]!.key]: event.value,
            },
            shouldPause: false,
          })),
        },
      },
    },
    done: { type: 'final' },
  },
  output: ({ context }) => context.answers,
});
