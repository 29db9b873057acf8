import { useResponsiveLayout } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { MessagesEntryPoint } from '@/features/messages/messages-entry-point';
import { Page } from '@/shared/page/page';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { useFeatures } from '@/shared/residency/use-features';
import { MoveOutLink } from './move-out-link';
import { PropertyContactInfo } from './property-contact-info';

/** The tab from which residents reach their property. */
export function ContactRoute() {
  const { t } = useTranslation('common');
  return (
    <Page header={{ title: t('navigation.contact') }} testID="contact-screen">
      <ContactScreen />
    </Page>
  );
}

function ContactScreen() {
  const { isLandscapeLayout } = useResponsiveLayout();
  const { data: features } = useFeatures(['move_out_notice', 'resident_messages']);
  return (
    <>
      {!isLandscapeLayout && <UnitAddressSelector />}
      <View style={styles.ways}>
        <PropertyContactInfo />
        {features?.resident_messages && <MessagesEntryPoint />}
        {features?.move_out_notice && <MoveOutLink />}
      </View>
    </>
  );
}

const styles = StyleSheet.create((theme) => ({
  ways: { gap: theme.spacing.md },
}));
