import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { SelectableIconButton } from '../buttons/selectable-icon-button';
import { Tooltip } from '../feedback/tooltip';
import { isTouchDevice } from '../platform-flags';

export type Rating = 'positive' | 'negative' | null;

type ChatMessageRatingProps = {
  activeRating: Rating;
  /** Called with the next rating; null takes it back. */
  onRatingChange: (rating: Rating) => void;
  positiveTooltip?: string;
  negativeTooltip?: string;
};

/** Thumbs under an answer. The caller holds the rating. */
export const ChatMessageRating = memo(function ChatMessageRating({
  activeRating,
  onRatingChange,
  positiveTooltip,
  negativeTooltip,
}: ChatMessageRatingProps) {
  const { t } = useTranslation('designSystem', { keyPrefix: 'chatMessage' });
  const buttons = [
    { rating: 'positive', icon: 'thumb-up', label: positiveTooltip ?? t('ratingGoodResponse') },
    { rating: 'negative', icon: 'thumb-down', label: negativeTooltip ?? t('ratingBadResponse') },
  ] as const;

  return (
    <View style={styles.container} testID="chat-message-rating">
      {buttons.map(({ rating, icon, label }) => {
        const selected = activeRating === rating;
        const button = (
          <SelectableIconButton
            key={rating}
            type="standard-variant"
            size="small"
            selected={selected}
            selectedIcon={icon}
            unselectedIcon={`${icon}-outline`}
            aria-label={label}
            trackingId={`chat-message-rating-${rating}`}
            onPress={() => onRatingChange(selected ? null : rating)}
          />
        );
        return isTouchDevice ? (
          button
        ) : (
          <Tooltip key={rating} text={label} noWrap>
            {button}
          </Tooltip>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create((theme) => ({
  container: { flexDirection: 'row', paddingHorizontal: theme.spacing.xxs },
}));
