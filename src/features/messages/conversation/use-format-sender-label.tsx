import { ProfileAvatar, type ChatMessageProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { usePortfolioName } from '@/shared/residency/use-portfolio-name';
import type { Role } from '../inbox-message';

/** Names and pictures of those who write in a conversation. */
export function useFormatSenderLabel(residencyId: string) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage.senderRole' });
  const { portfolioName } = usePortfolioName(residencyId);

  const labels: Record<Role, string> = {
    resident: t('resident'),
    property_manager: portfolioName ?? t('propertyManager'),
    ai_agent: t('aiAgent'),
  };
  const formatSenderLabel = (role: Role): string => labels[role] ?? t('default');

  /** The manager's picture stands at the last message of a group; the others line up with it. */
  const getPmAvatarProps = (
    role: Role,
    isLast: boolean,
  ): Pick<ChatMessageProps, 'avatar' | 'showAvatarSpacing'> => {
    if (role !== 'property_manager') return {};
    return isLast ? { avatar: <ProfileAvatar /> } : { showAvatarSpacing: true };
  };

  return { formatSenderLabel, getPmAvatarProps };
}
