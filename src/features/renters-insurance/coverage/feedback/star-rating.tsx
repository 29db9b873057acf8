/*
 * Draws a row of star buttons that act as one radio group. The parent owns the rating and gets the
 * pressed star through `onChange`; only the hover preview is kept here.
 */
import { IconButton } from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

type StarRatingProps = {
  /** 0: none yet. */
  rating: number;
  onChange: (rating: number) => void;
  stars?: number;
};

/**
 * Stars count from 1, so a rating of 0 fills and checks none. With a rating of 2 and the pointer
 * on star 4, four stars look filled, yet star 2 alone stays checked for screen readers until a
 * press.
 */
export function StarRating({ rating, onChange, stars = 5 }: StarRatingProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.starRating' });
  /** The star under the pointer. */
  const [previewed, setPreviewed] = useState<number>();
  return (
    <View
      role="radiogroup"
      aria-label={t('accessibleRating', { rating, stars })}
      // The first star, not the room for a finger around it, stands below the words above.
      style={{ flexDirection: 'row', marginHorizontal: -12 }}
    >
      {Array.from({ length: stars }, (_, index) => index + 1).map((star) => (
        <IconButton
          key={star}
          type="chat"
          icon={star <= (previewed ?? rating) ? 'star' : 'star-outline'}
          role="radio"
          aria-checked={star === rating}
          aria-label={t('label', { numStars: star })}
          trackingId={`ri-${star}-star-rating-button`}
          onHoverIn={() => setPreviewed(star)}
          onHoverOut={() => setPreviewed(undefined)}
          onPress={() => onChange(star)}
        />
      ))}
    </View>
  );
}
