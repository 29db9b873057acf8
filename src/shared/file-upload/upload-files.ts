import type { Client } from '@urql/core';
import { graphql } from '@/shared/api/graphql';
import { readAnswer } from '@/shared/api/read-answer';
import { withTimeLimit } from '@/shared/platform/time-awake';
import { Datadog } from '@/shared/monitoring/datadog';
import { openFormFile } from '@/shared/platform/form-file';
import {
  CompleteErrorType,
  CreateErrorType,
  FileUploadStep,
  LONGEST_UPLOAD_MS,
  mapValidationCodesToErrorTypes,
  markError,
  markErrorForAll,
  markSuccess,
  resetForExpiredPolicy,
  UploadErrorType,
  type UploadFile,
} from './upload-file';

const createMutation = graphql(`
  mutation CreateFileUploadBatch($input: CreateFileUploadBatchInput!) {
    createFileUploadBatch(input: $input) {
      __typename
      ... on FileUploadBatch {
        fileUploads {
          clientGeneratedUuid
          uploadFields {
            __typename
            ... on FileUploadFields {
              uploadUrl
              formData
            }
            ... on Problem {
              message
            }
            ... on FileUploadFieldsProblem {
              errorCodes
            }
          }
        }
      }
      ... on Problem {
        message
      }
    }
  }
`);

const completeMutation = graphql(`
  mutation CompleteFileUploadBatch($input: CompleteFileUploadBatchInput!) {
    completeFileUploadBatch(input: $input) {
      __typename
      ... on FileUploadComplete {
        clientGeneratedUuids
      }
      ... on Problem {
        message
      }
    }
  }
`);

type Api = { client: Client; residencyId: string };
type Step = (files: UploadFile[]) => Promise<UploadFile[]>;

const anHour = 60 * 60 * 1000;
const order = ['error', 'problem', 'payload'] as const;

/**
 * Sends a batch of files. Each goes on from its own step, so that what failed can be handed in again,
 * here by `retries` further passes or later by the caller. It never fails: see each file's errors.
 */
export async function uploadFiles(api: Api, files: UploadFile[], retries = 0) {
  let completedFileUploads = files.map((file) => ({
    ...file,
    continueFromStep: file.continueFromStep ?? FileUploadStep.Create,
  }));
  for (let pass = 0; pass <= Math.max(retries, 0); pass++) {
    const steps: [FileUploadStep, Step][] = [
      [FileUploadStep.Create, (atStep) => create(api, atStep)],
      [FileUploadStep.Upload, (atStep) => Promise.all(atStep.map(upload))],
      [FileUploadStep.Complete, (atStep) => complete(api, atStep)],
    ];
    for (const [step, run] of steps) {
      const atStep = completedFileUploads.filter((file) => file.continueFromStep === step);
      if (atStep.length === 0) continue;
      const others = completedFileUploads.filter((file) => file.continueFromStep !== step);
      completedFileUploads = [...(await run(atStep)), ...others] as typeof completedFileUploads;
    }
  }
  return {
    completedFileUploads: completedFileUploads as UploadFile[],
    allSuccess: completedFileUploads.every(
      ({ continueFromStep }) => continueFromStep === FileUploadStep.Done,
    ),
  };
}

async function create({ client, residencyId }: Api, files: UploadFile[]): Promise<UploadFile[]> {
  const input = {
    residencyId,
    files: files.map(({ file, ...upload }) => ({
      clientGeneratedUuid: upload.clientGeneratedUuid,
      contentType: upload.contentType,
      fileName: file?.name || upload.fileName,
      fileSize: file?.size || upload.fileSize,
      ...(upload.validationStrategy && { validationStrategy: upload.validationStrategy }),
    })),
  };
  const result = await client.mutation(createMutation, { input }).toPromise();
  const answer = readAnswer(result, result.data?.createFileUploadBatch, 'FileUploadBatch', order);
  if (answer.is !== 'payload') return markErrorForAll(files, [failureOf(answer, CreateErrorType)]);

  const s3PolicyStaleAt = new Date(Date.now() + anHour);
  const answered = answer.payload.fileUploads.flatMap(({ clientGeneratedUuid, uploadFields }) => {
    const file = files.find((known) => known.clientGeneratedUuid === clientGeneratedUuid);
    if (!file) return [];
    switch (uploadFields.__typename) {
      case 'FileUploadFields': {
        const { formData, uploadUrl } = uploadFields;
        return markSuccess({ ...file, formData, uploadUrl, s3PolicyStaleAt });
      }
      case 'FileUploadFieldsProblem':
        return markError(file, mapValidationCodesToErrorTypes(uploadFields.errorCodes));
      default:
        return markError(file, [CreateErrorType.GenericProblem]);
    }
  });
  const isAnswered = new Set(answered.map((file) => file.clientGeneratedUuid));
  const forgotten = files.filter((file) => !isAnswered.has(file.clientGeneratedUuid));
  return [...answered, ...markErrorForAll(forgotten, [CreateErrorType.UnexpectedError])];
}

async function upload(file: UploadFile): Promise<UploadFile> {
  let response: Response;
  try {
    const body = await makeForm(file);
    const post = (signal: AbortSignal) =>
      fetch(file.uploadUrl ?? '', { method: 'POST', body, signal });
    response = await withTimeLimit(post, LONGEST_UPLOAD_MS);
  } catch (error) {
    Datadog.logError('File upload to S3 failed: request failed', { error });
    return markError(file, [UploadErrorType.S3RequestFailed]);
  }
  if (response.ok) return markSuccess(file);

  const { s3PolicyStaleAt } = file;
  const answer = { status: response.status, statusText: response.statusText };
  if (response.status === 403 && s3PolicyStaleAt && s3PolicyStaleAt.getTime() <= Date.now()) {
    Datadog.logError('File upload to S3 failed: request policy expired', {
      policyExpiredAt: s3PolicyStaleAt,
      response: answer,
    });
    return markError(resetForExpiredPolicy(file), [UploadErrorType.S3PolicyExpired]);
  }
  Datadog.logError('File upload to S3 failed: invalid response received', { response: answer });
  return markError(file, [UploadErrorType.S3ResponseInvalid]);
}

async function makeForm({ formData = '', file, fileUri, contentType: type }: UploadFile) {
  const fields: Record<string, string> = JSON.parse(formData);
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  if (typeof fields.key !== 'string') throw new Error('The form says nowhere to put the file');
  const name = fields.key.slice(fields.key.lastIndexOf('/') + 1);
  // The storage service ignores every field after the file.
  const part = file ? new File([file], name, { type }) : openFormFile({ uri: fileUri, name, type });
  form.append('file', await part);
  return form;
}

async function complete({ client, residencyId }: Api, files: UploadFile[]): Promise<UploadFile[]> {
  const clientGeneratedUuids = files.map((file) => file.clientGeneratedUuid);
  const input = { clientGeneratedUuids, residencyId };
  const result = await client.mutation(completeMutation, { input }).toPromise();
  const field = result.data?.completeFileUploadBatch;
  const answer = readAnswer(result, field, 'FileUploadComplete', order);
  if (answer.is !== 'payload')
    return markErrorForAll(files, [failureOf(answer, CompleteErrorType)]);

  const completed = new Set(answer.payload.clientGeneratedUuids);
  return files.map((file) =>
    completed.has(file.clientGeneratedUuid)
      ? markSuccess(file)
      : markError(file, [CompleteErrorType.RecordNotMarkedCompleted]),
  );
}

type Failure =
  { is: 'error' } | { is: 'problem'; problem: { __typename?: string } } | { is: 'nothing' };

/** The problems that both mutations may answer with have the same names in both lists of errors. */
function failureOf<Types extends typeof CreateErrorType | typeof CompleteErrorType>(
  failure: Failure,
  types: Types,
): Types[keyof Types] {
  const byName: Record<string, unknown> = types;
  const name =
    failure.is === 'error'
      ? 'GraphQLError'
      : failure.is === 'nothing'
        ? 'UnexpectedError'
        : (failure.problem.__typename ?? '');
  return (byName[name] ?? types.UnknownProblem) as Types[keyof Types];
}
