import { useEffect, useId } from 'react';
import { create } from 'zustand';

/** The portal host above all screens, placed by the root layout. */
export const DEFAULT_PORTAL_SNACKBAR_HOST_NAME = 'snackbar-host';

/** The hosts that take the snackbars of the default one while they show. Dialogs lie above tabs. */
const useCoveringHosts = create<{ dialogs: string[]; tabs: string[] }>(() => ({
  dialogs: [],
  tabs: [],
}));

function useCoveringHost(isShown: boolean, kind: 'dialogs' | 'tabs') {
  const name = `${DEFAULT_PORTAL_SNACKBAR_HOST_NAME}-${useId()}`;
  useEffect(() => {
    if (!isShown) return;
    useCoveringHosts.setState((hosts) => ({ [kind]: [...hosts[kind], name] }));
    return () =>
      useCoveringHosts.setState((hosts) => ({
        [kind]: hosts[kind].filter((other) => other !== name),
      }));
  }, [isShown, kind, name]);
  return name;
}

/** Gives an open dialog a host of its own, which takes the snackbars of the default host. */
export const useDialogSnackbarHost = (isOpen: boolean) => useCoveringHost(isOpen, 'dialogs');

/** The same for tabs while they are in front: their bar stays free. */
export const useTabsSnackbarHost = (isInFront: boolean) => useCoveringHost(isInFront, 'tabs');

/** Whether a dialog or a sheet is open: what can wait doesn't cover it. */
export const useIsDialogOpen = () => useCoveringHosts(({ dialogs }) => dialogs.length > 0);

/** Those that go by themselves after a while, and those that stay. */
const useFloatingSnackbars = create(() => ({ passing: 0, staying: 0 }));

/** Whether a snackbar lies over the lower edge of the screen: what floats there too makes way. */
export const useIsSnackbarFloating = () =>
  useFloatingSnackbars(({ passing, staying }) => passing + staying > 0);

/** Whether one has the place over the lower edge for a while: one that stays waits for it. */
export const useIsSnackbarPassing = () => useFloatingSnackbars(({ passing }) => passing > 0);

export function useFloatOverEdge(kind: 'passing' | 'staying' | undefined) {
  useEffect(() => {
    if (!kind) return;
    const count = (change: number) =>
      useFloatingSnackbars.setState((counts) => ({ [kind]: counts[kind] + change }));
    count(1);
    return () => count(-1);
  }, [kind]);
}

/** Where a snackbar for the named host is seen now: in the topmost dialog or the tabs, if there are any. */
export function useVisibleSnackbarHost(hostName: string): string {
  const topHost = useCoveringHosts(({ dialogs, tabs }) => dialogs.at(-1) ?? tabs[0]);
  return hostName === DEFAULT_PORTAL_SNACKBAR_HOST_NAME ? (topHost ?? hostName) : hostName;
}
