import { Button, Skeleton, Text } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useProductInfo } from '../product/product-info';
import { useSetBuyFlowNavigationDisabled } from '../flow/navigation-lock';
import { routeOf } from '../flow/steps';

/** The way to cover somebody else, as long as the policy has room. */
export function AddAnotherResident({ count }: { count: number }) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'steps.additionalOccupantsCovered',
  });
  const router = useRouter();
  const product = useProductInfo();
  useSetBuyFlowNavigationDisabled(!product);

  if (!product) return <Skeleton style={styles.loading} />;
  if (count >= product.roommatesCountMax) {
    return <Text type="label-small">{t('maxNumberText')}</Text>;
  }
  return (
    <Button
      type="text"
      icon="plus"
      text={t('addAnotherResident')}
      trackingId="ri-add-resident-button"
      onPress={() => router.navigate(`${routeOf('additional-occupants-covered')}/edit`)}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  loading: { width: '50%', height: 40 },
  button: { alignSelf: 'flex-start' },
});
