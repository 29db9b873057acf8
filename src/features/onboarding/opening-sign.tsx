import { Progress, type SlotProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { FadeIn } from 'react-native-reanimated';

/** For the end of a row that leads somewhere, when that takes its time. */
export const openingSign = (slot: SlotProps) => <OpeningSign {...slot} />;

function OpeningSign({ style }: SlotProps) {
  const { t } = useTranslation('common');
  return (
    <Animated.View entering={FadeIn.delay(400)} style={style}>
      <Progress type="circular" indeterminate radius={10} aria-label={t('loading')} />
    </Animated.View>
  );
}
