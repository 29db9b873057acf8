import { Dialog, Progress, Text } from 'design-system';
import { useIsFocused } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { ObligoIcon } from './obligo-icon';

type LoadingObligoFlowDialogProps = {
  /** Milliseconds until it makes way; null keeps it. */
  delay?: number | null;
};

export function LoadingObligoFlowDialog({ delay = 5000 }: LoadingObligoFlowDialogProps) {
  const { t } = useTranslation('securityDepositAlternative', { keyPrefix: 'components' });
  const isFocused = useIsFocused();
  const [isVisible, setIsVisible] = useState(true);
  useTimeout(() => setIsVisible(false), isFocused && delay !== null ? delay : undefined);
  return (
    <Dialog visible={isVisible && isFocused}>
      <View style={styles.content}>
        <ObligoIcon />
        <Text type="title-large" maxFontSizeMultiplier={1.5} isCentred>
          {t('loadingDialog.loadingObligoMessage')}
        </Text>
        <Progress type="circular" indeterminate radius={18} testID="obligo-loading-progress" />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { alignItems: 'center', gap: theme.spacing.lg },
}));
