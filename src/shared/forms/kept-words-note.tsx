import { AlertBanner } from 'design-system';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';

type KeptWordsNoteProps = {
  /** Of `useKeptWords`. */
  isShown: boolean;
  /** For a form that isn't saved but sent. */
  text?: string;
};

/** What an earlier visit has left in the form isn't on record, whatever it looks like. */
export function KeptWordsNote({ isShown, text }: KeptWordsNoteProps) {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const { reset } = useFormContext();
  return (
    isShown && (
      <AlertBanner
        intent="info"
        text={text ?? t('notSavedYet')}
        action={{
          text: t('discard'),
          trackingId: 'kept-words-discard',
          onPress: () => reset(),
        }}
      />
    )
  );
}
