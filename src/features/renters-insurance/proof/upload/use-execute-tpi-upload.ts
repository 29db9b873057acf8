import { SheetManager } from 'design-system';
import { useEffect, useEffectEvent } from 'react';
import { allParcels } from '@/shared/outbox/parcels';
import { useSendOnce } from '@/shared/outbox/use-send-once';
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
  const { send, isSending, parcels, discard } = useSendOnce(tpiUpload, {
    onArrived: (result, upload) => {
      const sent = allParcels().filter(({ content }) => content === upload);
      for (const { id } of sent) discard(id);
      // When another document is being sent by now, the resident waits for that, and this result doesn't
      // open.
      if (!parcels.some(({ status }) => status === 'sending')) onArrived(result, upload);
    },
  });

  const showSheet = useEffectEvent(() => {
    // Also a failure of which the resident hasn't heard, because the app ended.
    const isRefused = parcels.some(
      ({ status, content }) => status === 'failed' && !isOnRejectedScreen(content),
    );
    if (isSending || isRefused) void SheetManager.show(PolicyUploadStateActionSheetName);
  });
  useEffect(() => showSheet(), [isSending]);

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
        startedAt: Date.now(),
      });
    },
    isUploading: isSending,
    hasFailed: parcels.some(({ status }) => status === 'failed'),
  };
}
