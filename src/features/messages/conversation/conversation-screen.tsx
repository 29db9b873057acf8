import { useLocalSearchParams } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { ErrorPageBoundary } from '@/shared/errors/error-page-boundary';
import { Page } from '@/shared/page/page';
import { isNewConvo } from '../inbox-message';
import { Conversation } from './conversation';
import { useCloseWithHome } from './use-close-with-home';
import { useConversationTitle } from './use-conversation-title';

type ConversationParams = {
  /** "new" until the first message has been sent. */
  conversationId: string;
  title?: string;
  /** "true": there was no inbox to come from. */
  firstConversation?: string;
};

/** A conversation with the property manager and the AI concierge. */
export function ConversationScreen({ isModal = false }: { isModal?: boolean }) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.header' });
  const { conversationId, title, firstConversation } = useLocalSearchParams<ConversationParams>();
  useConversationTitle(conversationId, title);
  const { isClosing } = useCloseWithHome();
  return (
    <Page
      header={{
        title: isNewConvo(conversationId) ? t('newConversation') : (title ?? ''),
        showHeader: true,
        installTitle: true,
        dismissType: firstConversation === 'true' ? 'icon' : 'backIcon',
      }}
      isModal={isModal}
      disableRouterModals={!isModal}
      containerStyle={isModal && styles.container}
      hideFeedbackFab
      testID="conversation-detail-screen"
    >
      <ErrorPageBoundary>{!isClosing && <Conversation id={conversationId} />}</ErrorPageBoundary>
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({
  container: {
    backgroundColor: theme.colors.containerLowest,
    paddingHorizontal: 0,
    paddingTop: 0,
    paddingBottom: 0,
  },
}));
