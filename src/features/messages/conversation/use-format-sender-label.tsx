import { ProfileAvatar, type ChatMessageProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { usePortfolioName } from '@/shared/residency/use-portfolio-name';

/** Names and pictures of those who write in a conversation. */
export function useFormatSenderLabel(residencyId: string) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.senderRole' });
  const { portfolioName } = usePortfolioName(residencyId);

  const formatSenderLabel = (role: string): string => {
    switch (role) {
      case 'resident':
        return t('resident');
      case 'property_manager':
        return portfolioName ?? t('propertyManager');
      case 'ai_agent':
        return t('aiAgent');
      default:
        return t('default');
    }
  };

  /** The manager's picture stands at the last message of a group; the others line up with it. */
  const getPmAvatarProps = (
    role: string,
    isLast: boolean,
  ): Pick<ChatMessageProps, 'avatar' | 'showAvatarSpacing'> => {
    if (role !== 'property_manager') return {};
    return isLast ? { avatar: <ProfileAvatar /> } : { showAvatarSpacing: true };
  };

  return { formatSenderLabel, getPmAvatarProps };
}
