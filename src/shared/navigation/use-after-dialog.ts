import { useTimeout } from '@/shared/hooks/use-timeout';

/** After this time, a dialog or sheet that closes is out of sight, and the next page may open. */
export const DIALOG_CLOSING_MS = 500;

/** Goes on once the dialog has closed, unless `isClosing` has changed meanwhile. */
export const useAfterDialog = (isClosing: boolean, goOn: () => void) =>
  useTimeout(goOn, isClosing ? DIALOG_CLOSING_MS : undefined);
