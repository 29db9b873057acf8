import { Button, Progress } from 'design-system';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { StyleSheet } from 'react-native-unistyles';

type WaitingButtonProps = ComponentProps<typeof Button> & {
  /** The server is being asked because of a press: a further one does nothing. */
  isWaiting?: boolean;
};

/** A button whose press may take a while, and then shows that it does. */
export function WaitingButton({ isWaiting, style, ...button }: WaitingButtonProps) {
  const { t } = useTranslation('common');
  return (
    <View style={style}>
      <Button {...button} isDisabled={isWaiting} />
      {isWaiting && (
        <Animated.View entering={FadeIn.delay(200)} style={styles.sign}>
          <Progress type="circular" indeterminate radius={8} aria-label={t('loading')} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  sign: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: theme.spacing.sm,
    justifyContent: 'center',
  },
}));
