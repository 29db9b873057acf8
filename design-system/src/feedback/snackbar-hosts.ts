import { useEffect, useId } from 'react';
import { create } from 'zustand';

/** The portal host above all screens, placed by the root layout. */
export const DEFAULT_PORTAL_SNACKBAR_HOST_NAME = 'snackbar-host';

/** Hosts of the open dialogs, oldest first. A dialog covers the host of the screens below it. */
const useDialogHosts = create<{ names: string[] }>(() => ({ names: [] }));

/** Gives an open dialog a host of its own, which takes the snackbars of the default host. */
export function useDialogSnackbarHost(isOpen: boolean): string {
  const name = `${DEFAULT_PORTAL_SNACKBAR_HOST_NAME}-${useId()}`;
  useEffect(() => {
    if (!isOpen) return;
    useDialogHosts.setState(({ names }) => ({ names: [...names, name] }));
    return () =>
      useDialogHosts.setState(({ names }) => ({ names: names.filter((other) => other !== name) }));
  }, [isOpen, name]);
  return name;
}

/** Where a snackbar for the named host is seen now: in the topmost dialog, if one is open. */
export function useVisibleSnackbarHost(hostName: string): string {
  const topDialogHost = useDialogHosts(({ names }) => names.at(-1));
  return hostName === DEFAULT_PORTAL_SNACKBAR_HOST_NAME ? (topDialogHost ?? hostName) : hostName;
}
