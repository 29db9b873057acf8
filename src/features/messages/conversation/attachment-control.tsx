import {
  ChatTextFieldAttachmentIcon,
  DropdownMenu,
  type IconName,
  type MenuItem,
} from 'design-system';
import { useTranslation } from 'react-i18next';
import { useFeatures } from '@/shared/residency/use-features';
import type { useAttachmentUpload } from '../attachments/use-attachment-upload';

type AttachmentControlProps = {
  attachments: ReturnType<typeof useAttachmentUpload>;
  isSending: boolean;
};

/** Opens the ways to add a picture to a message. */
export function AttachmentControl({ attachments, isSending }: AttachmentControlProps) {
  const { t } = useTranslation('messages', { keyPrefix: 'conversationPage' });
  const { data: features } = useFeatures(['messages_send_files', 'messages_multiple_images']);
  const { selectedImages, handleFileUpload, handleImageUpload } = attachments;
  const filesEnabled = features?.messages_send_files ?? false;
  const canAddImages = features?.messages_multiple_images || selectedImages.length === 0;
  if (!canAddImages) return <ChatTextFieldAttachmentIcon isDisabled />;

  const option = (label: string, icon: IconName, onPress: () => Promise<void>): MenuItem => ({
    label,
    leadingIcon: { androidIconName: icon, web: { name: icon } },
    onPress: () => void onPress(),
  });
  return (
    <DropdownMenu
      aria-label={t('attachmentOptionsAriaLabel')}
      side="top"
      align="start"
      TriggerComponent={(props) => (
        <ChatTextFieldAttachmentIcon {...props} isDisabled={isSending} />
      )}
      items={[
        ...(filesEnabled
          ? [option(t('menu.uploadFile'), 'file-upload', () => handleFileUpload())]
          : []),
        option(t('menu.takePhoto'), 'camera', () => handleImageUpload(true)),
        option(t('menu.photoLibrary'), 'image', () => handleImageUpload(false)),
      ]}
    />
  );
}
