import { useEffect, useId } from 'react';
import { create } from 'zustand';

/** The portal host above all screens, placed by the root layout. */
export const DEFAULT_PORTAL_SNACKBAR_HOST_NAME = 'snackbar-host';

/** Hosts that cover the default one or keep clear of what it covers; the topmost is the last. */
const useCoveringHosts = create<{ names: string[] }>(() => ({ names: [] }));

function useCoveringHost(isShown: boolean, add: (names: string[], name: string) => string[]) {
  const name = `${DEFAULT_PORTAL_SNACKBAR_HOST_NAME}-${useId()}`;
  useEffect(() => {
    if (!isShown) return;
    useCoveringHosts.setState(({ names }) => ({ names: add(names, name) }));
    return () =>
      useCoveringHosts.setState(({ names }) => ({
        names: names.filter((other) => other !== name),
      }));
  }, [isShown, add, name]);
  return name;
}

const above = (names: string[], name: string) => [...names, name];
const below = (names: string[], name: string) => [name, ...names];

/** Gives an open dialog a host of its own, which takes the snackbars of the default host. */
export const useDialogSnackbarHost = (isOpen: boolean) => useCoveringHost(isOpen, above);

/** The same for tabs while they are in front: their bar stays free. Dialogs lie above them. */
export const useTabsSnackbarHost = (isInFront: boolean) => useCoveringHost(isInFront, below);

/** Where a snackbar for the named host is seen now: in the topmost dialog or the tabs, if there are any. */
export function useVisibleSnackbarHost(hostName: string): string {
  const topHost = useCoveringHosts(({ names }) => names.at(-1));
  return hostName === DEFAULT_PORTAL_SNACKBAR_HOST_NAME ? (topHost ?? hostName) : hostName;
}
