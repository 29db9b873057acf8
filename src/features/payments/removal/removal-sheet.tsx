import { ActionSheet, Heading, type ButtonProps } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useComeIntoSight } from '@/shared/forms/form-failure';
import type { Sending } from '@/shared/outbox/sending';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { WaitingButton } from '@/shared/page/waiting-button';
import { HomeErrorCard } from '../home-error-card';
import type { Removal } from './removal';

type SheetButton = Pick<ButtonProps, 'text' | 'type' | 'style'> & { trackingId: string };

export type RemovalSheetProps = {
  title: string;
  titleTestID?: string;
  sending: Sending<Removal, unknown>;
  removal: Removal;
  getErrorText: (error: Error) => string;
  closeButton: SheetButton;
  removeButton: SheetButton;
  hide: () => Promise<void>;
  /** What is removed */
  children: ReactNode;
};

/**
 * Asks before something is removed, and says why it couldn't be. From the press until the answer nobody
 * can remove the same once more, not even in a sheet that was closed and opened again.
 */
export function RemovalSheet({
  title,
  titleTestID,
  sending,
  removal,
  getErrorText,
  closeButton,
  removeButton,
  hide,
  children,
}: RemovalSheetProps) {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const { send, isSending, isInDoubt, failure, mayHaveArrived } = useSendOnce(sending, {
    subject: removal.id,
    onArrived: () => void hide(),
  });
  return (
    <ActionSheet
      aria-label={title}
      footer={
        <View style={styles.buttons}>
          {/* Like its neighbour, or the two would share the row unevenly. */}
          <WaitingButton {...closeButton} onPress={() => void hide()} />
          <StillChecking isInDoubt={isInDoubt} style={removeButton.style}>
            <WaitingButton {...removeButton} isWaiting={isSending} onPress={() => send(removal)} />
          </StillChecking>
        </View>
      }
    >
      <RemovalFailure
        text={failure && (mayHaveArrived ? t('mayHaveArrived') : getErrorText(failure))}
      />
      <Heading testID={titleTestID}>{title}</Heading>
      {children}
    </ActionSheet>
  );
}

/** Stands at the top, and comes into sight for whoever has scrolled down. */
function RemovalFailure({ text }: { text?: string }) {
  const card = useComeIntoSight(text);
  return (
    text && (
      <View ref={card}>
        <HomeErrorCard errorText={text} />
      </View>
    )
  );
}

const styles = StyleSheet.create((theme, runtime) => ({
  buttons: {
    flexDirection: 'row',
    gap: theme.spacing.xs,
    padding: theme.spacing.md,
    paddingTop: theme.spacing.sm,
    paddingBottom: runtime.insets.bottom + theme.spacing.md,
  },
}));
