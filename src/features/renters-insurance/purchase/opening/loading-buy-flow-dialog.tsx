import { Dialog, Progress, Text } from 'design-system';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { InsurancePicture } from '../../coverage/controls/insurance-picture';
import { useBuyFlowStore } from '../buy-flow-store';

type LoadingBuyFlowDialogProps = {
  /** Milliseconds for which it shows. */
  delay?: number;
  onClose: () => void;
};

/** Says who sells the insurance, before the first screen of a purchase. */
export function LoadingBuyFlowDialog({ delay = 3_000, onClose }: LoadingBuyFlowDialogProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'getStarted' });
  const { showInterstitial, setShowInterstitial } = useBuyFlowStore();
  const [isVisible, setIsVisible] = useState(showInterstitial);
  // "Start over" skips it once: from the next purchase on, it shows again.
  useEffect(() => setShowInterstitial(true), [setShowInterstitial]);

  const close = () => {
    setIsVisible(false);
    onClose();
  };
  useTimeout(close, isVisible ? delay : undefined);

  return (
    <Dialog
      visible={isVisible}
      aria-label={t('loadingBuyFlow')}
      scrollProps={{ scrollEnabled: false }}
    >
      <View style={styles.content}>
        <InsurancePicture
          name="shield.svg"
          accessibilityLabel={t('shield')}
          testID="ri-shield-svg"
          style={{ width: 50, height: 50 }}
        />
        <Text type="title-large" maxFontSizeMultiplier={1.8} isCentred>
          {t('loadingBuyFlow')}
        </Text>
        <Progress
          type="circular"
          indeterminate
          aria-label={t('loadingBuyFlow')}
          testID="ri-buy-flow-loading-progress"
          style={styles.progress}
        />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { alignItems: 'center', gap: theme.spacing.lg },
  progress: { transform: [{ scale: 0.75 }] },
}));
