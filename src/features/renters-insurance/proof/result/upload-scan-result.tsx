import { Redirect, useLocalSearchParams } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { useEventStream } from '@/shared/event-stream/use-event-stream';
import { useWhen } from '@/shared/hooks/use-when';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { remove } from '@/shared/outbox/parcels';
import { useParcels } from '@/shared/outbox/use-send-once';
import { LoadingSpinner } from '@/shared/page/loading-spinner';
import { useFeatures } from '@/shared/residency/use-features';
import { isInReview } from '../../coverage/policy';
import type { CoveragePolicyRecord } from '../../coverage/use-coverage-policy';
import { useVisit } from '../../coverage/use-visit';
import { isOutcomeOf, tpiUpload } from '../upload/tpi-upload';
import { readScanResult } from './scan-result';
import { ScanResultContent } from './scan-result-content';
import { useScannedPolicy } from './use-scanned-policy';
import { useWaitingMessage } from './use-waiting-message';

/** What became of an uploaded document. The screen stays with it until its scan is over. */
export function UploadScanResult() {
  const { coveragePolicyId } = useLocalSearchParams<{ coveragePolicyId: string }>();
  const findings = useScannedPolicy(coveragePolicyId);
  const flags = useFeatures(['renters_insurance_tpi', 'renters_insurance_tpi_upload_result']).data;
  if (flags && !flags.renters_insurance_tpi) return <Redirect href="/renters-insurance" />;
  if (!flags || !findings) return <LoadingSpinner />;
  return (
    <UploadPolicyResult {...findings} isCompared={flags.renters_insurance_tpi_upload_result} />
  );
}

type ScanResultProps = NonNullable<ReturnType<typeof useScannedPolicy>> & { isCompared: boolean };

function UploadPolicyResult({ policy, coverage, isCompared }: ScanResultProps) {
  const { t } = useTranslation('rentersInsurance');
  const waiting = useWaitingMessage({
    isScanning: isCompared && isInReview(policy.policyScanStatus),
    uploadedOn: policy.uploadedOn,
  });
  const { isTakingTooLong } = waiting;
  const result = readScanResult({ policy, coverage, isCompared, isTakingTooLong }, t);
  const isShown = result && (result.view !== 'scanning' || waiting.message !== undefined);
  useVisit({ data: isShown ? { policy_id: policy.id, screen: result.visitScreen } : null });
  useReportReasons(policy, result?.view === 'compared');
  useForgetUpload(policy);

  if (!result) return <LoadingSpinner />;
  return (
    <ScanResultContent result={result} waiting={waiting} policy={policy} coverage={coverage} />
  );
}

/** Tells the business what the resident reads to be wrong with a policy, in the server's words. */
function useReportReasons(
  { id, policyScanStatus, nonComplianceReasons }: CoveragePolicyRecord,
  isRead: boolean,
) {
  const sendEvent = useEventStream();
  const isTold = isRead && policyScanStatus === 'Invalid' && nonComplianceReasons.length > 0;
  const reasons = JSON.stringify(nonComplianceReasons);
  useFocusEffect(() => {
    if (!isTold) return;
    void sendEvent({
      eventName: 'renters_insurance_tpi_upload_non_compliance_reasons',
      eventData: { non_compliance_reasons: reasons, policy_id: id },
    });
  }, [id, isTold, reasons, sendEvent]);
}

/** An upload that was under way when the app ended is still kept. Its result shows here, so it can go. */
function useForgetUpload(policy: CoveragePolicyRecord) {
  const { parcels } = useParcels(tpiUpload, '');
  const uploadId = parcels.find((parcel) => isOutcomeOf(parcel, policy))?.id;
  useWhen(uploadId, remove);
}
