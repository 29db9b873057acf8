export type Download = {
  url: string;
  /** Where the file goes. Its folder is there. */
  path: string;
  headers: Record<string, string>;
  /** Ends the download, which then fails. */
  signal: AbortSignal;
  onHeaders: (headers: Record<string, string>) => void;
  /** `total` is not above 0 when the server doesn't say how much will come. */
  onProgress: (written: number, total: number) => void;
};
