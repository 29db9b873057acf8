import {
  Column,
  LayoutContainer,
  replaceAlpha,
  Skeleton,
  Snackbar,
  useResponsiveLayout,
} from 'design-system';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { RenewalCard, RenewalPlace } from '@/features/documents/renewals/renewal-card';
import { noteSignature } from '@/features/documents/renewals/signature';
import { useMaintenanceRequests } from '@/features/maintenance/use-maintenance-requests';
import { useChargesAnswer } from '@/features/payments/charges/charges';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { OnceIdle } from '@/shared/page/once-idle';
import { Page } from '@/shared/page/page';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { useCompanyFeaturesEnabled } from '@/shared/residency/use-company-features-enabled';
import { usePortfolioName } from '@/shared/residency/use-portfolio-name';
import { useResidencyId } from '@/shared/session/session-hooks';
import { DocumentsApplet } from './documents-applet';
import { GradientBackground } from './gradient-background';
import { MaintenanceApplet } from './maintenance-applet';
import { PaymentsApplet } from './payments-applet';
import { HeaderOnceIdle } from './resting-header';

/** The first screen of residents who live in their home: what matters today, and the ways on. */
export function TabOneScreen() {
  const { t } = useTranslation(['common', 'documents']);
  const { colors } = useUnistyles().theme;
  const { isLandscapeLayout } = useResponsiveLayout();
  const residencyId = useResidencyId();
  const { fetching: isNameLoading, portfolioName } = usePortfolioName(residencyId);
  const { fetching: areSettingsLoading, featureSettings } = useCompanyFeaturesEnabled();
  const isLoading = isNameLoading || areSettingsLoading;

  // When a lease was signed, both the closing page and the link that it ends with say so: it is confirmed
  // once.
  const [signature, setSignature] = useState<'none' | 'new' | 'confirmed'>('none');
  const confirm = () => noteSignature(residencyId) && setSignature('new');
  useReturnParameter('renewalDocumentSigned', confirm, 'true');

  // While the name loads, a blank keeps the line's height.
  const title = isLoading ? '\u00A0' : portfolioName || t('navigation.home');
  const background = replaceAlpha(colors.primaryContainer, 0.5);
  return (
    <HeaderOnceIdle>
      <GradientBackground />
      <Page
        header={{
          title,
          headerTitle: isLandscapeLayout ? title : t('navigation.home'),
          contentBackgroundColor: background,
          headerBackgroundColor: background,
          headerBackgroundStyle: { borderBottomWidth: 0 },
        }}
        refreshEnabled
        containerStyle={styles.page}
        testID="home-screen"
      >
        {!isLandscapeLayout && <UnitAddressSelector />}
        {isLoading ? (
          <SkeletonLayout />
        ) : (
          <LayoutContainer breakpoint="md">
            <Column style={styles.column}>
              <PaymentsApplet />
              <OnceIdle meanwhile={<RenewalPlace />}>
                <RenewalCard hasSigned={signature !== 'none'} onSigned={confirm} />
              </OnceIdle>
            </Column>
            <Column style={styles.column}>
              {featureSettings?.maintenanceEnabled && <MaintenanceApplet />}
              <DocumentsApplet />
            </Column>
          </LayoutContainer>
        )}
      </Page>
      <Snackbar
        visible={signature === 'new'}
        text={t('documents:renewals.signingNotification')}
        duration={6000}
        showCloseIcon
        onDismiss={() => setSignature('confirmed')}
      />
    </HeaderOnceIdle>
  );
}

function SkeletonLayout() {
  // The cards' data is asked for now, so that it is there when they are.
  useChargesAnswer();
  useMaintenanceRequests();
  const blocks = (
    <Column>
      <Skeleton style={styles.block} />
      <Skeleton style={styles.block} />
    </Column>
  );
  return (
    <LayoutContainer breakpoint="md">
      {blocks}
      {blocks}
    </LayoutContainer>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
  // Side by side, both are as wide, however long a text in one is.
  column: { width: '100%' },
  block: { height: 56 },
});
