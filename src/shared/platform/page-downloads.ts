/** A phone's web view leaves a page's files to the phone's own downloads, so none is reported here. */
export const onPageDownload =
  (_listener: (url: string) => void): (() => void) =>
  () => {};
