import { ButtonFooter } from 'design-system';
import { useTranslation } from 'react-i18next';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';
import { ButtonSpinner } from '@/shared/page/button-spinner';
import { useMoveOutRouter } from './move-out-router-context';

/** The way through the steps. */
export function Footer() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut.router' });
  const { router, context } = useMoveOutRouter();
  return (
    <Animated.View entering={SlideInDown.duration(800)} style={styles.bar}>
      <ButtonFooter style={styles.buttons}>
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
        {(context.isValidating || context.isAwaitingNext) && <ButtonSpinner style={styles.sign} />}
      </ButtonFooter>
    </Animated.View>
  );
}

const styles = StyleSheet.create((theme) => ({
  bar: { alignItems: 'center', backgroundColor: theme.colors.containerLowest },
  buttons: { width: '100%', maxWidth: 500 },
  // Inside the right one of the buttons.
  sign: { top: theme.spacing.sm, bottom: undefined, right: theme.spacing.xl, height: 48 },
}));
