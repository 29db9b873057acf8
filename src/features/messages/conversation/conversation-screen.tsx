import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWhen } from '@/shared/hooks/use-when';
import { Page } from '@/shared/page/page';
import { pageStyles } from '@/shared/page/page-styles';
import { isNewConvo } from '../inbox-message';
import { Conversation } from './conversation';
import { useConversationTitle, useSetOwnParams } from './use-conversation-title';
import { useIsConciergeEnabled } from './use-is-concierge-enabled';
import type { CreatedConversation } from './outgoing-message';

type ConversationParams = {
  /** "new" until the first message has been sent. */
  conversationId: string;
  title?: string;
  /** "true": there was no inbox to come from. */
  firstConversation?: string;
};

/** A conversation with the property manager and the AI concierge. */
export function ConversationScreen({ isModal = false }: { isModal?: boolean }) {
  const { t } = useTranslation('messages');
  const { t: tCommon } = useTranslation('common');
  const { firstConversation, ...params } = useLocalSearchParams<ConversationParams>();
  const { conversationId, title, onCreated } = useCreatedConversation(params);
  useConversationTitle(conversationId, title);
  const newTitle =
    useIsConciergeEnabled() === false
      ? t('messagesPage.newMessage')
      : t('conversationPage.header.newConversation');
  return (
    <Page
      header={{
        title: isNewConvo(conversationId) ? newTitle : (title ?? ''),
        showHeader: true,
        installTitle: true,
        dismissType: firstConversation === 'true' ? 'icon' : 'backIcon',
        dismissText: tCommon('close'),
      }}
      isModal={isModal}
      disableRouterModals={!isModal}
      containerStyle={isModal && pageStyles.edgeToEdge}
      hideFeedbackFab
      saysOutdatedItself
      testID="conversation-detail-screen"
    >
      <Conversation id={conversationId} onCreated={onCreated} />
    </Page>
  );
}

/**
 * A new conversation goes on as the one that its first message has made. The screen's parameters follow
 * a moment later, and while another page is in front only once that closes.
 */
function useCreatedConversation(params: ConversationParams) {
  const setOwnParams = useSetOwnParams();
  const [created, setCreated] = useState<CreatedConversation>();
  useWhen(created, ({ id, title }) => setOwnParams({ conversationId: id, title }));
  const isFollowing = created !== undefined && isNewConvo(params.conversationId);
  return {
    conversationId: isFollowing ? created.id : params.conversationId,
    title: isFollowing ? created.title : params.title,
    onCreated: setCreated,
  };
}
