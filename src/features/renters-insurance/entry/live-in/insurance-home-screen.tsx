import { Button, SheetManager, Snackbar, SNACKBAR_DURATION } from 'design-system';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { LoadingPart } from '@/shared/page/loading-spinner';
import { Page } from '@/shared/page/page';
import { ServiceApplet } from '@/shared/page/service-applet';
import { useFeatures } from '@/shared/residency/use-features';
import { InsurancePicture } from '../../coverage/controls/insurance-picture';
import { HelpActionSheetName } from '../../coverage/help/sheets';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { useVisit } from '../../coverage/use-visit';
import { useOpenPolicyUploadActionSheet } from '../../proof/upload/use-open-policy-upload-action-sheet';

/** For residents who live in their home: how to get insurance, and where to prove that they have it. */
export function InsuranceHomeScreen() {
  const { t } = useTranslation('rentersInsurance');
  const { data: flags, fetching } = useFeatures([
    'renters_insurance_home',
    'renters_insurance_tpi',
  ]);
  useVisit();
  if (!fetching && !flags?.renters_insurance_home) return <DismissTo href="/" />;
  return (
    <Page
      header={{ title: t('insurance') }}
      StickyFooterComponent={flags?.renters_insurance_tpi && <UploadPolicyButton />}
      testID="ri-home-page"
    >
      <View style={styles.content}>{flags ? <WardellaWidget /> : <LoadingPart />}</View>
    </Page>
  );
}

/** Where policies are sold. */
function WardellaWidget() {
  const coverage = useOccupancyCoverage();
  if (!coverage) return <LoadingPart />;
  return coverage.rentersInsuranceAllowed !== false && <Offer />;
}

function Offer() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'home.wardella' });
  return (
    <ServiceApplet
      title={t('needCoverage')}
      body={t('browseRIPlans')}
      buttonProps={{
        type: 'tonal',
        text: t('browsePlans'),
        trackingId: 'button',
        onPress: () => void SheetManager.show(HelpActionSheetName),
      }}
      image={
        <InsurancePicture
          name="camera.svg"
          accessibilityLabel={t('valuables')}
          testID="ri-valuables-svg"
          style={{ width: 104, height: 104 }}
        />
      }
    />
  );
}

function UploadPolicyButton() {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  const isRequired = useOccupancyCoverage()?.insuranceRequired !== false;
  const [isThanked, setIsThanked] = useState(false);
  const { openPolicyUploadActionSheet } = useOpenPolicyUploadActionSheet({
    openResult: (coveragePolicyId) => {
      // When the lease requires no insurance, nobody checks the document, and there is no result to open.
      if (!isRequired) return setIsThanked(true);
      return router.navigate({
        pathname: '/renters-insurance/home/coverage-policies/[coveragePolicyId]',
        params: { coveragePolicyId },
      });
    },
  });
  return (
    <View style={styles.footer}>
      <Button
        type="outlined"
        icon="tray-arrow-up"
        text={t('home.uploadPolicy')}
        trackingId="ri-home-upload-policy-button"
        onPress={openPolicyUploadActionSheet}
      />
      <Snackbar
        visible={isThanked}
        text={t('tpi.uploadSuccess.title')}
        duration={SNACKBAR_DURATION.medium}
        onDismiss={() => setIsThanked(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, gap: theme.spacing.md, marginTop: theme.spacing.md },
  footer: {
    alignItems: 'center',
    padding: theme.spacing.md,
    backgroundColor: theme.colors.surface,
  },
}));
