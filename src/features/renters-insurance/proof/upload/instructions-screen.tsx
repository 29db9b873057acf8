import { Button, ButtonFooter, Heading, Text } from 'design-system';
import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { Trans, useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useWhen } from '@/shared/hooks/use-when';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { DismissTo } from '@/shared/navigation/dismiss-to';
import { BulletList } from '@/shared/page/bullet-list';
import { useOccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { writeThousands } from '../../coverage/write-thousands';
import { useVisit } from '../../coverage/use-visit';
import { instructionsHref, resultHref } from '../proof-routes';
import { useProofStart } from '../use-proof-exit';
import { usePolicyDirectUploadStateStore } from './direct-upload-store';
import { UploadBody } from './upload-body';
import { useOpenPolicyUploadActionSheet } from './use-open-policy-upload-action-sheet';
import { useProofRoute } from './use-proof-route';

/** For leases whose policies are proved by a document. Others have nothing here. */
export function InstructionsRoute() {
  const route = useProofRoute();
  const start = useProofStart();
  if (route === instructionsHref) return <Instructions />;
  return (
    <>
      <LoadingSpinner />
      {route && <DismissTo href={start} />}
    </>
  );
}

function Instructions() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi.upload.instructions' });
  const router = useRouter();
  const { openPolicyUploadActionSheet, isUploading } = useOpenPolicyUploadActionSheet({
    openResult: (policyId) => router.navigate(resultHref(policyId)),
    openRejected: () => router.navigate('/renters-insurance/upload/standard/invalid-document'),
  });
  useVisit();
  useNewFlow(isUploading);
  useUploadAgain(openPolicyUploadActionSheet);

  return (
    <UploadBody
      footer={
        <ButtonFooter type="stacked">
          <ButtonFooter.Button
            icon="tray-arrow-up"
            text={t('readyToUpload')}
            trackingId="ri-instructions-ready-to-upload-button"
            onPress={openPolicyUploadActionSheet}
          />
        </ButtonFooter>
      }
    >
      <Heading>{t('title')}</Heading>
      <Text type="body-large">
        <Trans t={t} i18nKey="description" components={{ bold: <Text weight="bold" /> }} />
      </Text>
      <BulletList
        type="body-large"
        items={[
          useLiabilityLine(),
          t('checkList.policyNumberAndProvider'),
          t('checkList.peopleCovered'),
          t('checkList.policyDates'),
        ]}
      />
      <Button
        type="text"
        icon="eye-outline"
        text={t('viewExamplePolicy')}
        trackingId="ri-instructions-view-example-policy-button"
        onPress={() => router.navigate('/renters-insurance/upload/standard/example-policy')}
        style={styles.example}
      />
    </UploadBody>
  );
}

function useLiabilityLine() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.upload.instructions.checkList',
  });
  const { insuranceRequired, requiredCoverageAmount: amount } = useOccupancyCoverage() ?? {};
  return insuranceRequired && amount && amount.value > 0
    ? t('liabilityCoverageWithAmount', { requiredCoverageAmount: writeThousands(amount) })
    : t('liabilityCoverageWithoutAmount');
}

/** Each visit counts as a new flow, unless a document is still being sent. */
function useNewFlow(isUploading: boolean) {
  const isFocused = useIsFocused();
  useWhen(isFocused, () => {
    if (!isUploading) usePolicyDirectUploadStateStore.getState().reset();
  });
}

/** When a document wasn't good enough, "upload another" leads here, and the choice of a file opens at once. */
function useUploadAgain(openPolicyUploadActionSheet: () => void) {
  const router = useRouter();
  const isFocused = useIsFocused();
  const isAsked = useLocalSearchParams().action === 'retry-upload';
  const open = useEffectEvent(() => {
    openPolicyUploadActionSheet();
    router.setParams({ action: undefined });
  });
  useEffect(() => {
    if (!isFocused || !isAsked) return undefined;
    const frame = requestAnimationFrame(() => open());
    return () => cancelAnimationFrame(frame);
  }, [isFocused, isAsked]);
}

const styles = StyleSheet.create({ example: { alignSelf: 'center' } });
