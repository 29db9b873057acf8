import { useNavigation } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { useAnswer } from '@/shared/api/use-answer';
import { useFocusedInterval } from '@/shared/hooks/use-focused-interval';
import { useResidencyId } from '@/shared/session/session-hooks';
import { inboxConversationQuery } from '../documents';
import { DYNAMIC_SUBJECT_DEFAULT, isNewConvo } from '../inbox-message';

/** Changes the parameters of the calling screen. */
export function useSetOwnParams() {
  const navigation = useNavigation<{ setParams: (params: Record<string, string>) => void }>();
  return useCallback(
    (params: Record<string, string>) => navigation.setParams(params),
    [navigation],
  );
}

/** Brings the title that the server makes for a new conversation into the header. */
export function useConversationTitle(conversationId: string, title: string | undefined) {
  const residencyId = useResidencyId();
  const setOwnParams = useSetOwnParams();
  const isMissing = !title || title === DYNAMIC_SUBJECT_DEFAULT;
  const { data, refresh } = useAnswer({
    query: inboxConversationQuery,
    variables: { residencyId, conversationId },
    requestPolicy: 'cache-and-network',
    pause: isNewConvo(conversationId) || !isMissing,
    orThrow: false,
  });
  const conversation = data?.inboxConversation;
  useFocusedInterval({
    callback: refresh,
    intervalMs: 2000,
    disabled: !isMissing || !conversation?.titlePending,
  });

  const madeTitle = conversation && !conversation.titlePending && conversation.title;
  useEffect(() => {
    if (madeTitle && madeTitle !== title) setOwnParams({ title: madeTitle });
  }, [madeTitle, title, setOwnParams]);
}
