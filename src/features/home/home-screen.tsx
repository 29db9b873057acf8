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
import { noteSignature } from '@/features/documents/renewals/dismissal';
import { RenewalCard, RenewalPlace } from '@/features/documents/renewals/renewal-card';
import { useMaintenanceRequests } from '@/features/maintenance/use-maintenance-requests';
import { useChargesAnswer } from '@/features/payments/charges/charges';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { OnceIdle } from '@/shared/page/once-idle';
import { Page } from '@/shared/page/page';
import { UnitAddressSelector } from '@/shared/page/unit-address-selector';
import { useExpectedHeight, useWaitsForPlace } from '@/shared/page/use-expected-height';
import { useCompanyFeaturesEnabled } from '@/shared/residency/use-company-features-enabled';
import { usePortfolioName } from '@/shared/residency/use-portfolio-name';
import { useResidencyId } from '@/shared/session/session-hooks';
import { DocumentsApplet } from './documents-applet';
import { GradientBackground } from './gradient-background';
import { MaintenanceApplet } from './maintenance-applet';
import { PaymentsApplet } from './payments-applet';
import { HeaderOnceIdle } from './resting-header';

/** For so long the cards wait for the rest, so that the page fills at once. */
const LONGEST_WAIT_MS = 1_500;
/** The height of the repairs while they load for the first time. */
const SHORT_LIST = 80;

/** The first screen of residents who live in their home: what matters today, and the ways on. */
export function TabOneScreen() {
  const { t } = useTranslation(['common', 'documents']);
  const { colors } = useUnistyles().theme;
  const { isLandscapeLayout } = useResponsiveLayout();
  const residencyId = useResidencyId();
  const { fetching: isNameLoading, portfolioName } = usePortfolioName(residencyId);
  const { fetching: areSettingsLoading, featureSettings } = useCompanyFeaturesEnabled();
  const isLoading = isNameLoading || areSettingsLoading;
  const isWaiting = !useIsLasting(isLoading, LONGEST_WAIT_MS) && isLoading;

  // When a lease was signed, both the closing page and the link that it ends with say so: it is confirmed
  // once.
  const [signature, setSignature] = useState<'none' | 'new' | 'confirmed'>('none');
  const confirm = () => noteSignature(residencyId) && setSignature('new');
  useReturnParameter('renewalDocumentSigned', confirm, 'true');

  // While the name loads, a blank keeps the line's height.
  const title = isWaiting ? '\u00A0' : portfolioName || t('navigation.home');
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
        {!isLandscapeLayout && <UnitAddressSelector orThrow={false} />}
        {isWaiting ? (
          <SkeletonLayout />
        ) : (
          <LayoutContainer breakpoint="md">
            <Column>
              <PaymentsApplet />
              <OnceIdle meanwhile={<RenewalPlace />}>
                <RenewalCard hasSigned={signature !== 'none'} onSigned={confirm} />
              </OnceIdle>
            </Column>
            <Column>
              <Services
                areSettingsLoading={areSettingsLoading}
                hasMaintenance={featureSettings?.maintenanceEnabled ?? false}
              />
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

type ServicesProps = { areSettingsLoading: boolean; hasMaintenance: boolean };

function Services({ areSettingsLoading, hasMaintenance }: ServicesProps) {
  const { isLoading } = useMaintenanceRequests({ pause: !hasMaintenance });
  const { height } = useExpectedHeight('maintenance');
  // On the first visit nobody knows how high the list of repairs will be. What is beneath waits for it, or it
  // would move from under a thumb.
  const isWaiting = useWaitsForPlace(
    height === undefined && (areSettingsLoading || (hasMaintenance && isLoading)),
  );
  return (
    <>
      {areSettingsLoading && <Skeleton style={styles.card(height ?? SHORT_LIST)} />}
      {hasMaintenance && <MaintenanceApplet />}
      {isWaiting ? <Skeleton style={styles.card(0)} /> : <DocumentsApplet />}
    </>
  );
}

/** A block for each card, as high as it was the last time. */
function SkeletonLayout() {
  // The cards' data is asked for now, so that it is there when they are.
  useChargesAnswer();
  useMaintenanceRequests();
  const { height: charges = 173 } = useExpectedHeight('fewerCharges');
  const { height: requests = SHORT_LIST } = useExpectedHeight('maintenance');
  return (
    <LayoutContainer breakpoint="md">
      <Column>
        <Skeleton style={styles.card(charges)} />
        <RenewalPlace />
      </Column>
      <Column>
        <Skeleton style={styles.card(requests)} />
        <Skeleton style={styles.card(0)} />
      </Column>
    </LayoutContainer>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'transparent' },
  card: (bodyHeight: number) => ({ height: 56 + bodyHeight }),
});
