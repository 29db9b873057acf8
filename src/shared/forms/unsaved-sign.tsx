import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { Sending } from '@/shared/outbox/sending';
import { useParcels } from '@/shared/outbox/use-send-once';

type UnsavedSignProps<Content, Note> = {
  sending: Sending<Content, unknown, Note>;
  /** As for `useSaving`. */
  subject: string;
};

/**
 * For the row that opens a form: it was left while it saved, and that has failed. The form still has what
 * was typed.
 */
export function UnsavedSign<Content, Note>({ sending, subject }: UnsavedSignProps<Content, Note>) {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const { parcels } = useParcels(sending, subject);
  const isUnsaved = parcels.some(({ status, isTold }) => status === 'failed' && !isTold);
  return (
    isUnsaved && (
      <Text type="body-medium" color="error" aria-live="polite">
        {t('unsaved')}
      </Text>
    )
  );
}
