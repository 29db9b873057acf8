export type FilesState = {
  /** Files that the resident has sent in, by the id that the app gave them. */
  files: Record<string, UploadedFile>;
};

type UploadedFile = {
  id: string;
  fileName: string;
  contentType: string;
  /** Bytes. */
  fileSize: number;
  /** Where the storage keeps it. */
  key: string;
  complete?: boolean;
};

export const seedFiles = (): FilesState => ({ files: {} });
