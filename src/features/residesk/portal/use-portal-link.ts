import { useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { AuthContext } from '@/shared/session/auth-context';
import { currentUnitSelector } from '@/shared/session/selectors';
import { pathOnPortal } from './portal-pages';

/**
 * The page of the portal that the screen's address names. It belongs to the first home that it fits:
 * another, chosen later, opens at its own start. `key` changes with the home and with each press of a link.
 */
export function usePortalLink(): { path?: string; key: string } {
  const { key: route } = useRoute();
  // The router's hook for parameters decodes twice, and doesn't tell when the same link is pressed again.
  const params = useNavigationState(
    ({ routes }) => routes.find(({ key }) => key === route)?.params,
  ) as { initialURL?: string | string[] } | undefined;
  const initialURL = [params?.initialURL].flat()[0];
  const unit = AuthContext.useSelector(currentUnitSelector);
  const [taken, setTaken] = useState({ params: undefined as unknown, home: '', count: 0 });

  const path = initialURL && unit ? pathOnPortal(initialURL, unit.vhostUrl) : undefined;
  const isTaken = taken.params === params;
  if (unit && path !== undefined && !isTaken) {
    setTaken({ params, home: unit.uuid, count: taken.count + 1 });
  }

  const currentVhost = unit?.vhostUrl;
  const isForeign = Boolean(initialURL && currentVhost) && path === undefined && !isTaken;
  useEffect(() => {
    if (!isForeign) return;
    Datadog.logWarn('WebViewCore suppressed going to different vhost initial URL', {
      currentVhost,
      initialURL,
    });
  }, [isForeign, currentVhost, initialURL]);

  const isOwn = isTaken && taken.home === unit?.uuid;
  return {
    path: isOwn ? path : undefined,
    key: `${unit?.uuid} ${isOwn ? taken.count : ''}`,
  };
}
