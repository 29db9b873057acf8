import { SheetManager } from 'design-system';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAnswer } from '@/shared/api/use-answer';
import { useSendOnce } from '@/shared/outbox/use-send-once';
import { useResidencyId } from '@/shared/session/session-hooks';
import { coveragePoliciesQuery } from '../../coverage/use-coverage-policies';
import { PolicyUploadStateActionSheetName } from '../sheets';
import { usePolicyDirectUploadStateStore } from './direct-upload-store';
import { isOnRejectedScreen, tpiUpload, type TpiUpload, type TpiUploadResult } from './tpi-upload';

type Options = Pick<TpiUpload, 'skipPreValidation'>;

/**
 * Sends the picked document, once. The screen in front hears what came of it, also of an upload that was
 * under way when the app ended. Meanwhile a sheet covers the app.
 */
export function useExecuteTpiUpload(
  onArrived: (result: TpiUploadResult, upload: TpiUpload) => void,
) {
  const { data } = useAnswer({
    query: coveragePoliciesQuery,
    variables: { residencyId: useResidencyId() },
    requestPolicy: 'cache-and-network',
    orThrow: false,
  });
  // Picking a document takes its time: what is on file by then counts.
  const knownPolicyIds = useRef<string[]>([]);
  useEffect(() => {
    knownPolicyIds.current =
      data?.rentersInsuranceCoveragePolicies.policies.map(({ id }) => id) ?? [];
  }, [data]);

  const { send, isSending, parcels } = useSendOnce(tpiUpload, { onArrived });

  const tell = useEffectEvent(() => {
    // Also a failure of which the resident hasn't heard, because the app ended.
    const isRefused = parcels.some(
      ({ status, doubt, content }) =>
        status === 'failed' && doubt === undefined && !isOnRejectedScreen(content),
    );
    if (isSending || isRefused) void SheetManager.show(PolicyUploadStateActionSheetName);
  });
  useEffect(() => tell(), [isSending]);

  return {
    executeTpiUpload: ({ skipPreValidation }: Options = {}) => {
      const { directUploadFile, uploadType, flowId, uploadId } =
        usePolicyDirectUploadStateStore.getState();
      if (!directUploadFile) return;
      send({
        directUploadFile,
        uploadType,
        flowId,
        uploadId,
        skipPreValidation,
        knownPolicyIds: knownPolicyIds.current,
        startedAt: Date.now(),
      });
    },
    isUploading: isSending,
    hasFailed: parcels.some(({ status }) => status === 'failed'),
  };
}
