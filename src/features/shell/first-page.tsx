import { Link } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Card, ListItemGroup, ListItemV2, useResponsiveLayout } from 'design-system';
import { MyWalletCard } from '@/features/payments/wallet/my-wallet-card';
import { Page } from '@/shared/page/page';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { logout } from '@/shared/session/logout';
import { useUserInfo } from '@/shared/session/session-hooks';

/** Until the account has its own page, it opens with this: the selected home and what already works there. */
export function AccountFirstPage() {
  const { t } = useTranslation(['common', 'account']);
  const { isLandscapeLayout } = useResponsiveLayout();
  return (
    <Page header={{ title: useUserInfo()?.name ?? t('navigation.account') }}>
      {!isLandscapeLayout && <UnitAddressSelector />}
      <View style={styles.card}>
        <MyWalletCard />
      </View>
      <Card padding="none" style={styles.card}>
        <ListItemGroup>
          <Link href="/account/property-details" asChild>
            <ListItemV2
              title={t('account:propertyDetails')}
              leadingElement="home-outline"
              trailingElement="chevron-right"
              trackingId="first-page-property-details"
            />
          </Link>
          <ListItemV2
            title={t('fullscreenErrorBoundary.logout')}
            leadingElement="logout"
            trackingId="first-page-logout"
            onPress={() => logout()}
          />
        </ListItemGroup>
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create((theme) => ({ card: { marginTop: theme.spacing.md } }));
