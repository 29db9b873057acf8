import { AlertBanner } from 'design-system';
import { useFormContext } from 'react-hook-form';
import { useTranslation } from 'react-i18next';

type KeptWordsNoteProps = {
  /** Of `useKeptWords`. */
  isShown: boolean;
  /** Whether the form is to be saved, or sent. */
  words?: 'notSavedYet' | 'notSentYet';
};

/** What an earlier visit has left in the form isn't on record, whatever it looks like. */
export function KeptWordsNote({ isShown, words = 'notSavedYet' }: KeptWordsNoteProps) {
  const { t } = useTranslation('common', { keyPrefix: 'forms' });
  const { reset } = useFormContext();
  return (
    isShown && (
      <AlertBanner
        intent="info"
        text={t(words)}
        action={{
          text: t('discard'),
          isDestructive: true,
          trackingId: 'kept-words-discard',
          onPress: () => reset(),
        }}
      />
    )
  );
}
