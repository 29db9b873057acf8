import { assign, createActor, setup, type ActorRefFrom, type Snapshot } from 'xstate';
import type { Chat } from './chat';
import { responderMachine, type ResponderInput } from './responder-machine';
import { MIN_PREFERRED_TIME_SELECTION } from './visit-times';

type Conversation = ActorRefFrom<typeof responderMachine>;

type HistoryContext = ResponderInput & {
  /** The conversation as it stood before each of the resident's answers. */
  history: Snapshot<unknown>[];
  activeActorRef: Conversation;
  /** The visit times chosen last, also while they are too few to be an answer. */
  times?: Chat;
  /** Whether new messages fade in. */
  shouldAnimate: boolean;
};

const startConversation = (input: ResponderInput, snapshot?: Snapshot<unknown>): Conversation =>
  createActor(responderMachine, { id: 'responder', input, snapshot }).start();

const isValid = ({ meta }: Chat) =>
  meta?.type !== 'PreferredTimeSelectionWidget' ||
  meta.value.length >= MIN_PREFERRED_TIME_SELECTION;

/**
 * While the request is being sent, and afterwards, no answer can be changed, as it wouldn't be sent any more.
 */
export function isLocked({ value, context }: ReturnType<Conversation['getSnapshot']>) {
  return value === 'afterSubmit' || (value === 'submit' && context.errorMessage === '');
}

/**
 * Passes each answer on to the conversation. One to an earlier question takes the conversation back to
 * where it stood before the former answer.
 */
export const historyMachine = setup({
  types: {
    context: {} as HistoryContext,
    input: {} as ResponderInput,
    events: {} as { type: 'ADD_CHAT'; value: Chat },
  },
}).createMachine({
  context: ({ input }) => ({
    ...input,
    history: [],
    activeActorRef: startConversation(input),
    shouldAnimate: true,
  }),
  on: {
    ADD_CHAT: {
      guard: ({ context: { activeActorRef }, event }) => {
        const snapshot = activeActorRef.getSnapshot();
        // A late answer to a message that is gone answers nothing.
        return !isLocked(snapshot) && snapshot.context.chats.includes(event.value.parent!);
      },
      actions: assign(({ context, event }) => takeAnswer(context, event.value)),
    },
  },
});

function takeAnswer(context: HistoryContext, answer: Chat) {
  const { chats } = context.activeActorRef.getSnapshot().context;
  const last = chats.at(-1);
  const isTimes = answer.meta?.type === 'PreferredTimeSelectionWidget';
  const isChangeOfTimes = isTimes && last?.parent?.parent === answer.parent;
  const { history, activeActorRef } =
    last === answer.parent ? context : rewind(context, chats, answer.parent!);
  const changes = {
    activeActorRef,
    times: isTimes ? answer : context.times,
    shouldAnimate: !isChangeOfTimes,
  };
  if (!isValid(answer)) return { ...changes, history };

  const snapshot = activeActorRef.getPersistedSnapshot();
  activeActorRef.send({ type: 'ADD', value: answer });
  return { ...changes, history: [...history, snapshot] };
}

/** Back to before the answer that this question has got. */
function rewind(
  { history, activeActorRef, graphqlClient, residencyId, scope }: HistoryContext,
  chats: readonly Chat[],
  question: Chat,
) {
  const answersBefore = chats
    .slice(0, chats.indexOf(question))
    .filter(({ from }) => from.type === 'user').length;
  // Its late answers must not reach the new one.
  activeActorRef.stop();
  return {
    history: history.slice(0, answersBefore),
    activeActorRef: startConversation(
      { graphqlClient, residencyId, scope },
      history[answersBefore],
    ),
  };
}
