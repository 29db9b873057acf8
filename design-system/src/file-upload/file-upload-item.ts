export type FileUploadItem = {
  /** Unique in its group. */
  id: string;
  name: string;
  /** In bytes; 0 when the picker gave none. */
  size: number;
  mimeType: string;
  /** Where the picked copy can be read. */
  uri: string;
  /** Owners set "loading" while they upload. */
  status: 'ready' | 'loading' | 'error';
  /** What is wrong, with "error". */
  errorMessage?: string;
};

const KILOBYTE = 1024;
export const MEGABYTE = 1024 * KILOBYTE;

export function formatFileSize(bytes: number): string {
  if (bytes < KILOBYTE) return `${bytes} B`;
  return bytes < MEGABYTE
    ? `${oneDecimal(bytes / KILOBYTE)} KB`
    : `${oneDecimal(bytes / MEGABYTE)} MB`;
}

/** Halves go up, which `toFixed` alone doesn't promise. */
const oneDecimal = (value: number) => (Math.round(value * 10) / 10).toFixed(1);
