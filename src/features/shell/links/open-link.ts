import { SheetManager } from 'design-system';
import { router, type Href } from 'expo-router';
import { redirectSystemPath, screenPath, type IncomingLink } from './redirect-system-path';

/** A phone's router goes back to the screen that a link names, if that lies below. */
const asOnPhone = { __internal__popToNavigator: true } as object;

/**
 * What the router asks before it opens a link. While the app runs, it would open the screen as the only one
 * of its tab, without a way back to what the tab begins with: so the screen is opened here, and nothing is
 * left for the router.
 */
export async function openLink(link: IncomingLink): Promise<string> {
  const target = await redirectSystemPath(link);
  if (link.initial || !target) return target;
  SheetManager.hideAll();
  router.navigate(routeOf(target), { withAnchor: true, ...asOnPhone });
  return '';
}

function routeOf(target: string): Href {
  if (target.startsWith('/')) return target as Href;
  const url = new URL(target);
  return (screenPath(url) + url.search) as Href;
}
