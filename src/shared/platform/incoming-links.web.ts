import { router, type Href } from 'expo-router';
import { browserPhone, onPhoneEvent } from './browser-phone';

type Rewrite = (link: { path: string; initial: boolean }) => Promise<string>;

/** A phone's router goes back to the screen that a link names, if that lies below. */
const asOnPhone = { __internal__popToNavigator: true } as object;

/** Hands links to the router as a phone does: rewritten, and the first one before anything is drawn. */
export function startWithLinks(start: () => void, rewrite: Rewrite): void {
  const open = async (link: string, initial: boolean) => {
    const href = await rewrite({ path: link, initial });
    return href.replace(/^\w+:\/+/, '/') as Href;
  };
  onPhoneEvent(
    'phone:link',
    (link) => void open(link, false).then((href) => href && router.navigate(href, asOnPhone)),
  );
  const { link } = browserPhone();
  if (!link) return start();
  void open(link, true).then((href) => {
    window.history.replaceState(null, '', String(href));
    start();
  });
}
