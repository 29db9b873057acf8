import { sendEvent } from '@/shared/event-stream/use-event-stream';
import type { Api } from '@/shared/outbox/sending';
import { TPIUploadScreen, type TPIStep } from '../proof-names';
import type { DirectUpload } from './direct-upload-store';
import type { PolicyFileInfo, PolicyUploadError } from './picked-document';

const steps = {
  FilePicker: 'file_picker',
  Upload: 'direct_upload',
  CreateSmartScan: 'direct_upload_create_smart_scan',
} satisfies Partial<Record<TPIStep, string>>;

export type UploadProgress = {
  step: keyof typeof steps;
  file?: PolicyFileInfo;
  error?: Pick<PolicyUploadError, 'code' | 'message'>;
  /** Only where a policy was to come of it; null when none did. */
  policyId?: string | null;
};

/** Tells the business how far an upload has come. */
export const reportUpload = (
  api: Api,
  { flowId, uploadId, uploadType }: DirectUpload,
  { step, file, error, policyId }: UploadProgress,
) =>
  void sendEvent(api, {
    eventName: 'renters_insurance_tpi_upload_frontend_events',
    eventData: {
      error_message: error?.message ?? null,
      error_type: error?.code ?? null,
      file: file ? writeFile(file) : null,
      policy_id: policyId,
      result_step: steps[step],
      result_type: error ? 'error' : 'success',
      screen: TPIUploadScreen.INSTRUCTIONS,
      direct_upload: true,
      flow_id: flowId,
      upload_id: uploadId,
      upload_type: uploadType,
    },
  });

const writeFile = ({
  clientGeneratedUuid = null,
  mimeType = null,
  name = null,
  size = null,
}: PolicyFileInfo) => JSON.stringify({ clientGeneratedUuid, mimeType, name, size });
