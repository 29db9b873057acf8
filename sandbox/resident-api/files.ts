/*
 * Uploading takes two calls with a request to storage between them. The first judges each file by
 * itself and, if it finds no fault, reserves a key and signature and records the file in the
 * resident's state. The second marks as complete the recorded files whose key storage holds by
 * then. A faulty file gets its codes while its neighbours still get their fields.
 */
import type { Context } from './context.ts';

type FileInput = {
  clientGeneratedUuid: string;
  contentType: string;
  fileName: string;
  fileSize: number;
};

const accepted = ['application/pdf', 'image/tiff', 'image/png', 'image/jpeg'];
/**
 * 10,485,760 bytes; a file of exactly this size still passes.
 */
const largest = 10 * 1024 * 1024;

/** The codes by which the API names what is wrong with a file. */
const faults = ({ contentType, fileName, fileSize }: FileInput) => [
  ...(/[/\\]/.test(fileName) ? ['600'] : []),
  ...(fileName.length > 255 ? ['601'] : []),
  ...(fileName.length === 0 ? ['602'] : []),
  ...(fileSize > largest ? ['701'] : []),
  ...(fileSize < 1 ? ['702'] : []),
  ...(accepted.includes(contentType) ? [] : ['800']),
];

export const files = {
  createFileUploadBatch: (
    { input }: { input: { files: FileInput[] } },
    { origin, state, storage }: Context,
  ) => ({
    __typename: 'FileUploadBatch',
    fileUploads: input.files.map((file) => {
      const { clientGeneratedUuid, contentType, fileName, fileSize } = file;
      const errorCodes = faults(file);
      if (errorCodes.length > 0) {
        const message = 'This file can’t be uploaded.';
        return {
          clientGeneratedUuid,
          uploadFields: { __typename: 'FileUploadFieldsProblem', errorCodes, message },
        };
      }
      const { key, signature } = storage.reserve({
        id: clientGeneratedUuid,
        fileName,
        contentType,
      });
      // Reserving again under the same id replaces these fields but keeps whatever else the record
      // held, such as its complete flag.
      state.files[clientGeneratedUuid] = {
        ...state.files[clientGeneratedUuid],
        id: clientGeneratedUuid,
        fileName,
        contentType,
        fileSize,
        key,
      };
      return {
        clientGeneratedUuid,
        uploadFields: {
          __typename: 'FileUploadFields',
          uploadUrl: `${origin}/storage`,
          formData: JSON.stringify({ key, 'Content-Type': contentType, signature }),
        },
      };
    }),
  }),

  completeFileUploadBatch: (
    { input }: { input: { clientGeneratedUuids: string[] } },
    { state, storage }: Context,
  ) => ({
    __typename: 'FileUploadComplete',
    clientGeneratedUuids: input.clientGeneratedUuids.filter((id) => {
      // Unknown ids and uploads that haven't arrived are dropped from the answer, not reported as
      // a problem.
      const file = state.files[id];
      if (!file || !storage.has(file.key)) return false;
      file.complete = true;
      return true;
    }),
  }),
};
