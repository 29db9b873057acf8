import { Text } from 'design-system';
import { useTranslation } from 'react-i18next';
import type { Sending } from '@/shared/outbox/sending';
import { mayHaveArrived } from '@/shared/outbox/parcels';
import { useParcels, type Subject } from '@/shared/outbox/use-send-once';

type UnsavedSignProps<Content, Note> = {
  sending: Sending<Content, unknown, Note>;
  /** As for `useSaving`. */
  subject: Subject;
};

/**
 * For the row that opens a form: it was left while it saved, and that has failed. The form still has what
 * was typed.
 */
export function UnsavedSign<Content, Note>({ sending, subject }: UnsavedSignProps<Content, Note>) {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const { parcels } = useParcels(sending, subject);
  const failed = parcels.find(({ status, isTold }) => status === 'failed' && !isTold);
  return (
    failed && (
      <Text type="body-medium" color="errorText" aria-live="polite">
        {t(mayHaveArrived(failed) ? 'mayHaveArrived' : 'unsaved')}
      </Text>
    )
  );
}
