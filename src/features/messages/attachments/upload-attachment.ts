/*
 * Puts one file into storage in two steps: the API first reserves a place for it, then the bytes
 * go there with a PUT. The slot from the first step carries the URL and the headers for the
 * second, so the order is fixed. The steps tell of failure in different ways, undefined from the
 * reservation and an exception from the upload, and a caller has to handle both.
 */
import type { Client } from 'urql';
import { MessagesError } from '@/shared/errors/errors';
import type { AcceptedFile } from '@/shared/file-picking/accept-file';
import { Datadog } from '@/shared/monitoring/datadog';
import { md5 } from '@/shared/platform/md5';
import { withTimeLimit } from '@/shared/platform/time-awake';
import { LONGEST_UPLOAD_MS } from '@/shared/file-upload/upload-file';
import { requestFileUploadsMutation } from '../documents';
import type { AttachmentUploadSlot } from './selected-image';

type Bytes = Uint8Array<ArrayBuffer>;

/** Asks the API for a place for a file. Gives undefined when there is none. */
export async function requestAttachmentUpload(
  { mimeType, fileName, fileSize }: AcceptedFile,
  bytes: Bytes,
  residencyId: string,
  client: Client,
): Promise<AttachmentUploadSlot | undefined> {
  let checksum: string;
  try {
    // The storage service wants the digest in base64.
    checksum = btoa(String.fromCharCode(...(await md5(bytes))));
  } catch (error) {
    Datadog.logError('Attachment upload: MD5 checksum calculation failed', {
      fileName,
      mimeType,
      ...(error instanceof Error && { error }),
    });
    // Without a checksum no place is asked for, so this ends for the caller just as a refusal by
    // the server does.
    return undefined;
  }
  const attachments = [{ checksum, contentType: mimeType, fileName, fileSize }];
  // urql resolves this promise even when the request fails. The data is then undefined, and the
  // function runs through to its last return.
  const { data } = await client
    .mutation(requestFileUploadsMutation, { residencyId, attachments })
    .toPromise();
  const answer = data?.createFileUploads;
  // One file was sent, so the first slot belongs to it. An empty list gives undefined here too.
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
export async function uploadImagesToS3(body: Bytes, { upload }: AttachmentUploadSlot) {
  // The headers come as JSON text or as an object. The text '{}' parses to an object with neither
  // header, and both are then sent empty.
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
      body,
      signal,
    });
  const answer = await withTimeLimit(put, LONGEST_UPLOAD_MS);
  // fetch rejects when no answer comes, but not for a status such as 403, so that has to become an
  // exception here.
  if (!answer.ok) {
    throw new MessagesError(`S3 upload failed: ${answer.status} ${answer.statusText}`);
  }
}
