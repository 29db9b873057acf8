import { Button, Heading, Text } from 'design-system';
import { useRouter, type ErrorBoundaryProps } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { RetryOnReconnect } from '@/shared/page/error-page-boundary';
import { singleStepRoute } from '../flow/steps';

/** Replaces only the purchase's screen, so that what was entered is still there after "Try Again". */
export function PurchaseErrorPage({ error, retry }: ErrorBoundaryProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'singleStepBuyFlow.errors' });
  const router = useRouter();
  return (
    <View role="alert" aria-live="assertive" style={styles.page}>
      <RetryOnReconnect error={error} retry={retry} />
      <Heading isCentred>{t('purchaseError')}</Heading>
      <Text isCentred>{t('purchaseErrorMessage')}</Text>
      <Button text={t('tryAgain')} trackingId="ri-error-retry" onPress={() => void retry()} />
      <Button
        type="outlined"
        text={t('goBack')}
        trackingId="ri-error-go-back"
        onPress={() => router.dismissTo(singleStepRoute('start'))}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.md,
    padding: theme.spacing.lg,
    backgroundColor: theme.colors.containerLowest,
  },
}));
