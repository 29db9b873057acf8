import { Link, type Href } from 'expo-router';
import { use, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Card, ListItemGroup, ListItemV2, useResponsiveLayout } from 'design-system';
import { maintenanceRoute } from '@/features/maintenance/maintenance-route';
import { MyWalletCard } from '@/features/payments/wallet/my-wallet-card';
import { RouteGroupContext } from '@/shared/navigation/route-group';
import { Page } from '@/shared/page/page';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { logout } from '@/shared/session/logout';
import { useUserInfo } from '@/shared/session/session-hooks';

// Until a group of screens has its own home page, it opens with one of these: the selected home and
// what already works there.

type FirstPageProps = {
  title: string;
  /** The cards of features, above the rows. */
  cards?: ReactNode;
  children: ReactNode;
};

function FirstPage({ title, cards, children }: FirstPageProps) {
  const { isLandscapeLayout } = useResponsiveLayout();
  const isInTopBar = isLandscapeLayout && use(RouteGroupContext) === 'live-in';
  return (
    <Page header={{ title }}>
      {!isInTopBar && <UnitAddressSelector />}
      {cards && <View style={styles.card}>{cards}</View>}
      <Card padding="none" style={styles.card}>
        <ListItemGroup>{children}</ListItemGroup>
      </Card>
    </Page>
  );
}

function MessagesRow({ href }: { href: Href }) {
  const { t } = useTranslation('messages');
  return (
    <Link href={href} withAnchor asChild>
      <ListItemV2
        title={t('messagesTitle')}
        leadingElement="message-outline"
        trailingElement="chevron-right"
        trackingId="first-page-contact"
      />
    </Link>
  );
}

function PaymentsRow() {
  const { t } = useTranslation('common');
  return (
    <Link href="/payments" asChild>
      <ListItemV2
        title={t('navigation.payments')}
        leadingElement="cash-multiple"
        trailingElement="chevron-right"
        trackingId="first-page-payments"
      />
    </Link>
  );
}

function MaintenanceRow() {
  const { t } = useTranslation('maintenance');
  return (
    <Link href={maintenanceRoute} asChild>
      <ListItemV2
        title={t('maintenanceTitle')}
        leadingElement="wrench-outline"
        trailingElement="chevron-right"
        trackingId="first-page-maintenance"
      />
    </Link>
  );
}

function PropertyDetailsRow() {
  const { t } = useTranslation('account');
  return (
    <Link href="/account/property-details" asChild>
      <ListItemV2
        title={t('propertyDetails')}
        leadingElement="home-outline"
        trailingElement="chevron-right"
        trackingId="first-page-property-details"
      />
    </Link>
  );
}

function LogoutRow() {
  const { t } = useTranslation('common');
  return (
    <ListItemV2
      title={t('fullscreenErrorBoundary.logout')}
      leadingElement="logout"
      trackingId="first-page-logout"
      onPress={() => logout()}
    />
  );
}

export function ShellFirstPage({ messages }: { messages: Href }) {
  const { t } = useTranslation('common');
  return (
    <FirstPage title={t('navigation.home')}>
      <PaymentsRow />
      <MaintenanceRow />
      <MessagesRow href={messages} />
      <LogoutRow />
    </FirstPage>
  );
}

export function AccountFirstPage() {
  const { t } = useTranslation('common');
  return (
    <FirstPage title={useUserInfo()?.name ?? t('navigation.account')} cards={<MyWalletCard />}>
      <PropertyDetailsRow />
      <LogoutRow />
    </FirstPage>
  );
}

const styles = StyleSheet.create((theme) => ({ card: { marginTop: theme.spacing.md } }));
