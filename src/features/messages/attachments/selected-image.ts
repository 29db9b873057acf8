import type { PickedFile } from '@/shared/file-picking/pick-file';

/** Where a file of the composer is stored, as the API has reserved it. */
export type AttachmentUploadSlot = {
  /** A message cites the file by it. */
  attachmentId: string;
  filename: string;
  upload: {
    url: string;
    /** An object of headers, or the same as JSON text. */
    headers: unknown;
  };
};

/** A picture of the composer. */
export type SelectedImage = {
  /** Its own: the same picture picked twice is two. */
  id: string;
  /** The phone's copy. For a HEIC photo it stays the photo's, while a JPEG is uploaded. */
  uri: string;
  /** A small copy that outlives the app, once it is uploaded. */
  copy?: string;
  mimeType: string;
  fileName?: string;
  /** What has failed waits for a network, or for the resident to try again. */
  uploadStatus: 'uploading' | 'failed' | 'success';
  /** What is uploaded. */
  picked?: PickedFile;
  fileUpload?: Pick<AttachmentUploadSlot, 'attachmentId' | 'filename'>;
};
