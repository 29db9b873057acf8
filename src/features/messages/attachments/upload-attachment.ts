import type { Client } from 'urql';
import { MessagesError } from '@/shared/errors/errors';
import { Datadog } from '@/shared/monitoring/datadog';
import { md5 } from '@/shared/platform/md5';
import { withTimeLimit } from '@/shared/session/time-limit';
import { requestFileUploadsMutation } from '../documents';
import type { PickedAttachment } from './picked-attachment';
import type { AttachmentUploadSlot } from './selected-image';

/** The largest file takes that long where the network is poor. */
const LONGEST_UPLOAD_MS = 5 * 60_000;

const decodeBase64 = (base64: string) => {
  const binary = atob(base64);
  const bytes = new Uint8Array(binary.length);
  for (let index = 0; index < bytes.length; index++) bytes[index] = binary.charCodeAt(index);
  return bytes;
};

/** The MD5 digest of a file as the storage service wants it: in base64. */
export const calculateMD5FromBase64 = async (base64: string) =>
  btoa(String.fromCharCode(...(await md5(decodeBase64(base64)))));

const calculateMD5FromBase64Async = async (base64: string) => {
  // Decoding holds everything up, so what shows the file is drawn first.
  await new Promise((resolve) => setTimeout(resolve));
  return calculateMD5FromBase64(base64);
};

/** Asks the API for a place for a file. Gives undefined when there is none. */
export async function requestAttachmentUpload(
  { base64, mimeType, fileName, fileSize }: PickedAttachment,
  residencyId: string,
  client: Client,
): Promise<AttachmentUploadSlot | undefined> {
  let checksum: string;
  try {
    checksum = await calculateMD5FromBase64Async(base64);
  } catch (error) {
    Datadog.logError('Attachment upload: MD5 checksum calculation failed', {
      fileName,
      mimeType,
      ...(error instanceof Error && { error }),
    });
    return undefined;
  }
  const attachments = [{ checksum, contentType: mimeType, fileName, fileSize }];
  const { data } = await client
    .mutation(requestFileUploadsMutation, { residencyId, attachments })
    .toPromise();
  const answer = data?.createFileUploads;
  if (answer?.__typename === 'InboxFileUploads') return answer.fileUploads[0];
  if (answer) {
    Datadog.logError('Attachment upload: Server rejected file upload request', {
      fileName,
      serverMessage: answer.message,
    });
  }
  return undefined;
}

/** Sends a file to its place. The service takes exactly the headers that the place was reserved with. */
export async function uploadImagesToS3(base64: string, { upload }: AttachmentUploadSlot) {
  const headers = (
    typeof upload.headers === 'string' ? JSON.parse(upload.headers) : upload.headers
  ) as Record<string, string>;
  const put = (signal: AbortSignal) =>
    fetch(upload.url, {
      method: 'PUT',
      headers: {
        'Content-Type': headers['Content-Type'] ?? '',
        'Content-MD5': headers['Content-MD5'] ?? '',
      },
      body: decodeBase64(base64),
      signal,
    });
  const answer = await withTimeLimit(put, LONGEST_UPLOAD_MS);
  if (!answer.ok) {
    throw new MessagesError(`S3 upload failed: ${answer.status} ${answer.statusText}`);
  }
}
