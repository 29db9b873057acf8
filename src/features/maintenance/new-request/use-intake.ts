import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { createActor, type ActorRefFrom, type SnapshotFrom } from 'xstate';
import { mayHaveArrived } from '@/shared/outbox/parcels';
import type { Api } from '@/shared/outbox/sending';
import { answersIn, type Chat } from './chat';
import { historyMachine, isLocked } from './history-machine';
import { findSent } from './request-sending';
import type { responderMachine } from './responder-machine';
import { letGoOfSent } from './unfinished-request';

type History = ActorRefFrom<typeof historyMachine>;
type Intake = {
  history: History;
  conversation: SnapshotFrom<typeof responderMachine>;
  shouldAnimate: boolean;
  times?: Chat;
};

/**
 * Runs one intake for as long as the screen is there, and says what it shows. At first it may have to tell that
 * the last one has failed.
 */
export function useIntake(scope: string, api: Api, hasFailed = false) {
  const { t } = useTranslation('maintenance', { keyPrefix: 'requestChat' });
  const [intake, setIntake] = useState<Intake>();
  const tellFailure = () => t(findSent(scope).some(mayHaveArrived) ? 'mayHaveArrived' : 'notSent');
  const [errorMessage, setErrorMessage] = useState(() => (hasFailed ? tellFailure() : ''));

  const start = useEffectEvent(() => {
    const history = createActor(historyMachine, {
      input: { graphqlClient: api.client, residencyId: api.residencyId, scope },
    }).start();
    const stopFollowing = followConversation(history, (conversation) => {
      const { shouldAnimate, times } = history.getSnapshot().context;
      setIntake({ history, conversation, shouldAnimate, times });
      if (!conversation.context.errorMessage) return;
      setErrorMessage(tellFailure());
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
  return {
    chats,
    disabledInput: disableInput,
    responding,
    isLocked: intake !== undefined && isLocked(intake.conversation),
    shouldAnimate: intake?.shouldAnimate ?? true,
    times: intake?.times,
    errorMessage,
    onDismissError: () => setErrorMessage(''),
    onSubmission: (value: Chat) => {
      if (value.meta?.type !== 'SubmitWidget') letGoOfSent(scope);
      intake?.history.send({ type: 'ADD_CHAT', value });
    },
  };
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
