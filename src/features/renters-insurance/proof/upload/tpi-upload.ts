import { graphql } from '@/shared/api/graphql';
import { RentersInsuranceError } from '@/shared/errors/errors';
import type { UploadFile } from '@/shared/file-upload/upload-file';
import { uploadFiles } from '@/shared/file-upload/upload-files';
import { i18n } from '@/shared/localization/i18n';
import type { Parcel } from '@/shared/outbox/parcels';
import {
  forLooking,
  readOutcome,
  type Api,
  type Outcome,
  type Sending,
  type SendingApi,
} from '@/shared/outbox/sending';
import { askForPolicies, askForTenant } from '../../coverage/ask-for-policies';
import type { CoveragePolicy } from '../../coverage/use-coverage-policies';
import { TPI_INVALID_DOCUMENT_ERROR } from '../proof-names';
import { usePolicyDirectUploadStateStore, type DirectUpload } from './direct-upload-store';
import { fileUploadToFileInfo } from './picked-document';
import { reportUpload, type UploadProgress } from './report-upload';

export const uploadTpiDirectMutation = graphql(`
  mutation RentersInsuranceUploadTpiDirect($input: RentersInsuranceUploadTpiDirectInput!) {
    rentersInsuranceUploadTpiDirect(input: $input) {
      __typename
      ... on RentersInsuranceUploadTpi {
        policyId
      }
      ... on TpiInvalidDocumentProblem {
        message
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The document of a policy, on its way to the server. */
export type TpiUpload = DirectUpload & {
  directUploadFile: UploadFile;
  /** When the resident has picked it. */
  startedAt: number;
  /** The server hasn't recognised the file as a policy, and the resident sends it all the same. */
  skipPreValidation?: true;
};

/**
 * Whether a document was sent from the screen for invalid ones, which shows a failure itself. After a
 * restart of the app, that screen is gone, and the sheet shows it.
 */
export const isOnRejectedScreen = ({ skipPreValidation }: TpiUpload) =>
  skipPreValidation === true &&
  usePolicyDirectUploadStateStore.getState().directUploadFile !== undefined;

/** The policy that the server has made of a document, or the word that it doesn't recognise one. */
export type TpiUploadResult = { policyId: string } | typeof TPI_INVALID_DOCUMENT_ERROR;

/** The server may look at a document for this long before it answers. */
const LONGEST_CHECK_MS = 45_000;

/** Which policies there were before: one of them may come from the same document. */
type Note = { upload: TpiUpload; knownPolicyIds: string[]; tenantUuid?: string };

export const tpiUpload: Sending<TpiUpload, TpiUploadResult, Note> = {
  name: 'tpi-upload',
  takesAtMostMs: LONGEST_CHECK_MS,
  canWait: true,
  isAlwaysShown: true,

  async note(upload, api) {
    if (!upload.skipPreValidation) await storeFile(upload, api);
    const [policies, tenantUuid] = await Promise.all([
      askForPolicies(api, forLooking),
      askForTenant(api),
    ]).catch(() => {
      throw notCreated(upload, api);
    });
    return { upload, knownPolicyIds: policies.map(({ id }) => id), tenantUuid };
  },

  send: createScan,
  explainLoss: notCreated,

  // When the connection breaks, the server still reads the document and makes a policy of it.
  async find({ upload, knownPolicyIds, tenantUuid }, api) {
    const policies = (await askForPolicies(api, forLooking)).filter(
      ({ id }) => !knownPolicyIds.includes(id),
    );
    // Somebody else in the household may have sent a file of the same name and size.
    const policy = policies.find(
      ({ file, submitter }) =>
        isOfFile(upload, file) && (!tenantUuid || !submitter || submitter.id === tenantUuid),
    );
    return policy && created(upload, api, policy.id);
  },
};

/** Brings the file to the storage, or throws what the resident reads. */
async function storeFile(upload: TpiUpload, api: Api) {
  const { directUploadFile, uploadType } = upload;
  const { completedFileUploads, allSuccess } = await uploadFiles(api, [directUploadFile]);
  if (allSuccess) {
    report(upload, api, { step: 'Upload' });
    return;
  }
  const code = completedFileUploads
    .flatMap(({ errorType = [] }) => errorType.map(toSnakeCase))
    .sort()
    .join(', ');
  const kind = uploadType === 'document' ? 'directUploadingDocument' : 'directUploadingImage';
  const message = i18n.t(`rentersInsurance:tpi.upload.errorMessages.${kind}`);
  report(upload, api, { step: 'Upload', error: { code, message } });
  throw new RentersInsuranceError(message);
}

const toSnakeCase = (name: string) => name.replace(/([a-z\d])([A-Z])/g, '$1_$2').toLowerCase();

/** Has the server look at the stored file and, if it takes it for a policy, read it. */
async function createScan(upload: TpiUpload, api: SendingApi): Promise<Outcome<TpiUploadResult>> {
  const { directUploadFile, skipPreValidation } = upload;
  const input = {
    clientGeneratedUuid: directUploadFile.clientGeneratedUuid,
    residencyId: api.residencyId,
    ...(skipPreValidation && { skipPreValidation }),
  };
  const result = await api.client
    .mutation(uploadTpiDirectMutation, { input }, api.inTime)
    .toPromise();
  const answer = result.data?.rentersInsuranceUploadTpiDirect;
  if (answer?.__typename === 'TpiInvalidDocumentProblem') {
    const message = i18n.t('rentersInsurance:tpi.upload.errorMessages.tpiInvalidDocument');
    const rejection = { code: 'tpi_pre_validation_rejected', message };
    report(upload, api, { step: 'CreateSmartScan', policyId: null, error: rejection });
    return { is: 'arrived', answer: TPI_INVALID_DOCUMENT_ERROR };
  }
  const outcome = readOutcome(result, answer, 'RentersInsuranceUploadTpi');
  if (outcome.is === 'unknown') return outcome;
  return outcome.is === 'arrived' && outcome.answer.policyId
    ? { is: 'arrived', answer: created(upload, api, outcome.answer.policyId) }
    : { is: 'refused', error: notCreated(upload, api) };
}

const isOfFile = (
  { directUploadFile: { fileName, fileSize } }: TpiUpload,
  file: CoveragePolicy['file'],
) => file?.name === fileName && file.size === fileSize;

/**
 * Whether a policy on file came of this upload. Residents send a file again when it couldn't be read: while
 * that is under way, only a policy that wasn't there before counts.
 */
export const isOutcomeOf = (
  { status, content, sent }: Parcel<TpiUpload>,
  { id, file }: Pick<CoveragePolicy, 'id' | 'file'>,
) => {
  const isNew = (sent as Note | undefined)?.knownPolicyIds.includes(id) === false;
  return (status !== 'sending' || isNew) && isOfFile(content, file);
};

function created(upload: TpiUpload, api: Api, policyId: string): TpiUploadResult {
  report(upload, api, { step: 'CreateSmartScan', policyId });
  return { policyId };
}

function notCreated(upload: TpiUpload, api: Api) {
  const message = i18n.t(
    'rentersInsurance:tpi.upload.errorMessages.genericDirectUploadCreateSmartScan',
  );
  const error = { code: 'direct_upload_create_smart_scan_error', message };
  // The business counts both: a document without a policy, and an upload that has failed.
  report(upload, api, { step: 'CreateSmartScan', policyId: null, error });
  report(upload, api, { step: 'CreateSmartScan', error });
  return new RentersInsuranceError(message);
}

const report = (upload: TpiUpload, api: Api, progress: UploadProgress) =>
  upload.skipPreValidation ||
  reportUpload(api, upload, { file: fileUploadToFileInfo(upload.directUploadFile), ...progress });
