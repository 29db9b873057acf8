import { router } from 'expo-router';
import { authActor } from '@/shared/session/auth-actor';
import { isOnboardingSelector } from '@/shared/session/selectors';
import type { ActionHandler } from './portal-action';

/** Opens the messages over the page, or the conversation that the page names. */
export const nativeChatActionHandler: ActionHandler = async (action) => {
  if (action.type !== 'OPEN_CHAT') return false;
  const conversationId = action.payload?.conversationId;
  const isMovingIn = isOnboardingSelector(authActor.getSnapshot());
  const messages = isMovingIn ? '/onboarding/messages' : '/native/messages';
  // A second press finds them open.
  router.navigate(
    typeof conversationId === 'string' && conversationId !== ''
      ? { pathname: `${messages}/[conversationId]`, params: { conversationId } }
      : messages,
    { withAnchor: true },
  );
  return true;
};
