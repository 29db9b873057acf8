import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { createActor, type ActorRefFrom, type SnapshotFrom } from 'xstate';
import { afterTimeAwake } from '@/shared/api/time-limit';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { mayHaveArrived } from '@/shared/outbox/parcels';
import type { Api } from '@/shared/outbox/sending';
import { useDismiss } from '@/shared/page/use-dismiss';
import { answersIn, type Chat } from './chat';
import type { Notice } from './conversation';
import { historyMachine, isLocked } from './history-machine';
import { answerAgain, draftOf, writeDraft, type IntakeDraft } from './intake-draft';
import { findSent } from './request-sending';
import type { responderMachine } from './responder-machine';
import { letGoOfSent } from './unfinished-request';

/** After this time without a word of the assistant, the resident is told why, and can leave. */
const LONG_WAIT_MS = 30_000;

type History = ActorRefFrom<typeof historyMachine>;
type Intake = {
  history: History;
  conversation: SnapshotFrom<typeof responderMachine>;
  shouldAnimate: boolean;
  times?: Chat;
};

/** Runs one intake for as long as the screen is there, and says what it shows. It begins with a draft. */
export function useIntake(scope: string, api: Api, draft: IntakeDraft) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'requestChat' });
  const dismiss = useDismiss();
  const [intake, setIntake] = useState<Intake>();
  const [errorMessage, setErrorMessage] = useState(() =>
    findSent(scope).some(mayHaveArrived) ? t('mayHaveArrived') : '',
  );
  const { goOn, stopGoingOn } = useGoOn(draft);

  const start = useEffectEvent(() => {
    const history = createActor(historyMachine, {
      input: { graphqlClient: api.client, residencyId: api.residencyId, scope },
    }).start();
    const stopFollowing = followConversation(history, (conversation) => {
      const { shouldAnimate, times } = history.getSnapshot().context;
      setIntake({ history, conversation, shouldAnimate, times });
      const { errorMessage: error } = conversation.context;
      // After this task the step has asked all its questions.
      queueMicrotask(() => goOn(history));
      if (!error) return;
      setErrorMessage(findSent(scope).some(mayHaveArrived) ? t('mayHaveArrived') : error);
      // The button that sends can be pressed once. The last answer, given again, brings a new one.
      const lastAnswer = answersIn(conversation.context.chats).at(-1)!.clone();
      queueMicrotask(() => history.send({ type: 'ADD_CHAT', value: lastAnswer }));
    });
    return () => {
      stopFollowing();
      conversationOf(history).stop();
      history.stop();
    };
  });
  useEffect(() => start(), []);

  const {
    chats = [],
    disableInput = true,
    responding = false,
  } = intake?.conversation.context ?? {};
  const isLongWait = useLongWait(responding);
  const readNotice = (): Notice | undefined => {
    if (errorMessage) {
      return { text: errorMessage, showCloseIcon: true, onDismiss: () => setErrorMessage('') };
    }
    if (!isLongWait) return undefined;
    const action = { text: t('finishLater'), trackingId: 'chat-finish-later', onPress: dismiss };
    return { text: t('longWait'), action };
  };

  const history = intake?.history;
  useTimesPassing(history);
  const keepDraft = (text = '') => {
    if (!history) return;
    const { times } = history.getSnapshot().context;
    const { context } = conversationOf(history).getSnapshot();
    writeDraft(scope, draftOf({ chats: context.chats, times, text }));
  };
  return {
    chats,
    disabledInput: disableInput,
    responding,
    isLocked: intake !== undefined && isLocked(intake.conversation),
    shouldAnimate: intake?.shouldAnimate ?? true,
    times: intake?.times,
    notice: readNotice(),
    onSubmission: (value: Chat) => {
      stopGoingOn();
      if (value.meta?.type !== 'SubmitWidget') letGoOfSent(scope);
      history?.send({ type: 'ADD_CHAT', value });
      keepDraft();
    },
    onChangeText: keepDraft,
  };
}

/** Gives the answers of the draft again, as one question after the other comes. */
function useGoOn({ answers }: IntakeDraft) {
  const left = useRef([...answers]);
  const stopGoingOn = () => {
    left.current = [];
  };
  const goOn = (history: History) => {
    const { chats, responding } = conversationOf(history).getSnapshot().context;
    const question = chats.at(-1);
    if (responding || question?.from.type !== 'external') return;
    const answer = left.current.shift();
    const value = answer && answerAgain(question, answer);
    if (value) history.send({ type: 'ADD_CHAT', value });
    else stopGoingOn();
  };
  return { goOn, stopGoingOn };
}

/** Chosen visit times pass, perhaps while the phone sleeps. When too few are left, their question opens again. */
function useTimesPassing(history?: History) {
  const checkTimes = useCallback(() => {
    const check = { type: 'CHECK_TIMES' } as const;
    // Sent in vain, it would draw the conversation anew each second.
    if (history?.getSnapshot().can(check)) history.send(check);
  }, [history]);
  useFocusedInterval({ callback: checkTimes, intervalMs: 1_000 });
}

function useLongWait(isWaiting: boolean) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const stopClock = afterTimeAwake(LONG_WAIT_MS, () => setIsLong(true));
    return () => {
      stopClock();
      setIsLong(false);
    };
  }, [isWaiting]);
  return isLong;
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
