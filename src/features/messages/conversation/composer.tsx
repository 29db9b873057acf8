import { ChatTextField, Snackbar } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import type { ChatListControls } from '@/shared/chat-list/chat-list-props';
import type { SelectedImage } from '../attachments/selected-image';
import { SelectedImagesPreviews } from '../attachments/selected-images-previews';
import type { useAttachmentUpload } from '../attachments/use-attachment-upload';
import { useDraftMessage } from '../use-draft-message';
import { AttachmentControl } from './attachment-control';
import { MessageResponseChips } from './message-response-chips';

export const MESSAGE_CHARACTER_LIMIT = 800;

type ComposerProps = {
  chat: ChatListControls;
  draftId: string;
  attachments: ReturnType<typeof useAttachmentUpload>;
  /** Answers to choose from. */
  options: readonly { label: string; value: string }[];
  /** False: it can't go out now, so it stays in the field. */
  onSend: (text: string, images: readonly SelectedImage[]) => boolean;
  /** One of the answers to choose from. */
  onAnswer: (text: string) => void;
  isSending: boolean;
  isAwaitingConcierge: boolean;
  isFirstMessage: boolean;
};

/** The field for the next message, with the pictures that go with it. */
export function Composer({
  chat,
  draftId,
  attachments,
  options,
  onSend,
  onAnswer,
  isSending,
  isAwaitingConcierge,
  isFirstMessage,
}: ComposerProps) {
  const { t } = useTranslation('messages', {
    keyPrefix: 'conversationPage.chatTextFieldPlaceholder',
  });
  const { draft, saveDraft } = useDraftMessage(draftId);
  const { selectedImages, fileValidationError } = attachments;
  const canSend = draft.trim() !== '' || selectedImages.length > 0;

  const sendComposed = () => {
    if (!onSend(draft, selectedImages)) return;
    saveDraft('');
    for (const image of selectedImages) attachments.handleRemoveImage(image.id);
  };

  return (
    <>
      <ChatTextField
        {...chat.composerProps}
        trackingId="conversation-chat-text-input"
        style={styles.composer}
        value={draft}
        onChangeText={saveDraft}
        onSend={sendComposed}
        isDisabled={isSending}
        disableSendButton={attachments.hasUploadingImages || !canSend || isAwaitingConcierge}
        maxLength={MESSAGE_CHARACTER_LIMIT}
        placeholder={t(isFirstMessage ? 'emptyState' : 'placeholder')}
        attachmentIcon={<AttachmentControl attachments={attachments} isSending={isSending} />}
        renderAbove={
          options.length > 0 ? (
            <MessageResponseChips
              options={options}
              isDisabled={isSending}
              onSelect={(_value, label) => onAnswer(label)}
            />
          ) : undefined
        }
      >
        {selectedImages.length > 0 && (
          <SelectedImagesPreviews
            images={selectedImages}
            onRemove={attachments.handleRemoveImage}
            onRetry={() => void attachments.handleRetry()}
          />
        )}
      </ChatTextField>
      <Snackbar
        visible={fileValidationError !== ''}
        text={fileValidationError}
        type="error"
        showCloseIcon
        onDismiss={attachments.clearFileValidationError}
        wrapperStyle={chat.aboveComposerStyle}
      />
    </>
  );
}

const styles = StyleSheet.create({
  composer: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
