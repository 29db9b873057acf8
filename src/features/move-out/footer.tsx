import { ButtonFooter } from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useMoveOutRouter } from './move-out-router-context';

/** The way through the steps. */
export function Footer() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.router' });
  const { router, context } = useMoveOutRouter();
  return (
    <Animated.View entering={SlideInDown.duration(800)}>
      <ButtonFooter>
        <ButtonFooter.Button
          text={t(context.continueText)}
          isDisabled={context.navDisabled}
          trackingId="move-out-continue-button"
          onPress={() => router.send({ type: 'CONTINUE' })}
        />
        {context.backShown && (
          <ButtonFooter.BackButton
            type="outlined"
            text={t('back')}
            isDisabled={context.navDisabled}
            trackingId="move-out-back-button"
            onPress={() => router.send({ type: 'BACK' })}
          />
        )}
      </ButtonFooter>
    </Animated.View>
  );
}
