import { CheckboxListItem, Heading, OutlinedTextField } from 'design-system';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import type { FeedbackContext } from './feedback-context';
import { StarRating } from './star-rating';

type FeedbackFormProps = {
  headline: string;
  rating: number;
  setRating: (rating: number) => void;
  optionalComment: string;
  setOptionalComment: (comment: string) => void;
  canContactMe: boolean;
  setCanContactMe: (canContactMe: boolean) => void;
  context: FeedbackContext;
};

export function FeedbackForm({
  headline,
  rating,
  setRating,
  optionalComment,
  setOptionalComment,
  canContactMe,
  setCanContactMe,
  context,
}: FeedbackFormProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.feedback' });
  return (
    <>
      <Heading>{headline}</Heading>
      <StarRating rating={rating} onChange={setRating} />
      <OutlinedTextField
        label={t('optionalComments')}
        placeholder={t('whatDidYouThink')}
        supportingText={t('maxCharacters')}
        labelBackgroundColor="containerLowest"
        multiline
        autoGrow={false}
        maxLength={1_000}
        value={optionalComment}
        onChangeText={setOptionalComment}
        trackingId={`ri-${context}-feedback-optional-comment-text-field`}
        style={styles.comment}
      />
      <CheckboxListItem
        title={t('okToContactMe')}
        titleType="title-small"
        layoutVariant="stacked-multi-line"
        isChecked={canContactMe}
        onChange={setCanContactMe}
        trackingId={`ri-${context}-feedback-can-contact-me-checkbox`}
        style={styles.atBottom}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // Room for a few lines, and for as many as there are.
  comment: { flexGrow: 0, flexBasis: 'auto', minHeight: 144 },
  atBottom: { marginTop: 'auto' },
});
