import { Portal } from '@gorhom/portal';

import { Snackbar, type SnackbarProps } from './snackbar';
import { DEFAULT_PORTAL_SNACKBAR_HOST_NAME, useVisibleSnackbarHost } from './snackbar-hosts';

type PortalSnackbarProps = SnackbarProps & { hostName?: string };

/** A `Snackbar` above the page, in the portal host of the given name. */
export function PortalSnackbar({
  hostName = DEFAULT_PORTAL_SNACKBAR_HOST_NAME,
  ...snackbarProps
}: PortalSnackbarProps) {
  const visibleHost = useVisibleSnackbarHost(hostName);
  if (!snackbarProps.visible) return null;
  return (
    <Portal key={visibleHost} hostName={visibleHost}>
      <Snackbar {...snackbarProps} />
    </Portal>
  );
}
