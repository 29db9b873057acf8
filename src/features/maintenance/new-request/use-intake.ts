import { useEffect, useEffectEvent, useState } from 'react';
import { useClient } from 'urql';
import { createActor, type ActorRefFrom, type SnapshotFrom } from 'xstate';
import { afterTimeAwake } from '@/shared/api/time-limit';
import type { Chat } from './chat';
import { historyMachine, isLocked } from './history-machine';
import { forgetRequest, giveUpUnsent, keepDescription } from './kept-description';
import { findSent, tellFailure, type Owner } from './request-sending';
import type { responderMachine } from './responder-machine';
import { SUBMISSION_ERROR } from './submission-error';

/** After this time without a word of the assistant, the resident is told that something is wrong. */
const LONG_WAIT_MS = 30_000;

type History = ActorRefFrom<typeof historyMachine>;
type Intake = {
  history: History;
  conversation: SnapshotFrom<typeof responderMachine>;
  shouldAnimate: boolean;
  times?: Chat;
};

/** Runs one intake for as long as the screen is there, and says what it shows. */
export function useIntake(owner: Owner) {
  const graphqlClient = useClient();
  const [intake, setIntake] = useState<Intake>();
  const [errorMessage, setErrorMessage] = useState('');

  const start = useEffectEvent(() => {
    const history = createActor(historyMachine, { input: { graphqlClient, ...owner } }).start();
    let isKept = false;
    const stopFollowing = followConversation(history, (conversation) => {
      const { shouldAnimate, times } = history.getSnapshot().context;
      setIntake({ history, conversation, shouldAnimate, times });
      const { answers, newMaintenanceRequestId, errorMessage: error } = conversation.context;
      const description = answers.welcome.description?.message ?? '';
      // Once: it must not come back after "Logout" has removed it.
      if (description && !isKept) keepDescription(owner, description);
      isKept ||= description !== '';
      if (newMaintenanceRequestId) forgetRequest(owner, description);
      if (!error) return;
      const sent = findSent(owner, description);
      if (sent) tellFailure(sent);
      setErrorMessage(error);
      // Given again, the last answer before the button brings a new one.
      const lastAnswer = conversation.context.chats.at(-3)!.clone();
      queueMicrotask(() => history.send({ type: 'ADD_CHAT', value: lastAnswer }));
    });
    return () => {
      stopFollowing();
      conversationOf(history).stop();
      history.stop();
      giveUpUnsent(owner);
    };
  });
  useEffect(() => start(), []);

  const {
    chats = [],
    disableInput = true,
    responding = false,
  } = intake?.conversation.context ?? {};
  const { isLong, endWait } = useLongWait(responding);

  const history = intake?.history;
  return {
    chats,
    disabledInput: disableInput,
    responding,
    isLocked: intake !== undefined && isLocked(intake.conversation),
    shouldAnimate: intake?.shouldAnimate ?? true,
    times: intake?.times,
    errorMessage: errorMessage || (isLong ? SUBMISSION_ERROR : ''),
    onDismissError: () => {
      setErrorMessage('');
      endWait();
    },
    onSubmission: (value: Chat) => history?.send({ type: 'ADD_CHAT', value }),
  };
}

function useLongWait(isWaiting: boolean) {
  const [isLong, setIsLong] = useState(false);
  const endWait = () => setIsLong(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const stopClock = afterTimeAwake(LONG_WAIT_MS, () => setIsLong(true));
    return () => {
      stopClock();
      setIsLong(false);
    };
  }, [isWaiting]);
  return { isLong, endWait };
}

const conversationOf = (history: History) => history.getSnapshot().context.activeActorRef;

/** Shows the conversation at hand at each change: a changed answer puts another in its place. */
function followConversation(history: History, show: (snapshot: Intake['conversation']) => void) {
  let followed: ReturnType<typeof conversationOf> | undefined;
  let subscription: { unsubscribe: () => void } | undefined;
  const follow = () => {
    const current = conversationOf(history);
    if (current !== followed) {
      subscription?.unsubscribe();
      followed = current;
      subscription = current.subscribe(show);
    }
    show(current.getSnapshot());
  };
  const changes = history.subscribe(follow);
  follow();
  return () => {
    subscription?.unsubscribe();
    changes.unsubscribe();
  };
}
