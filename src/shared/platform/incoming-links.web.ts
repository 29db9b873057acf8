import { browserPhone, onPhoneEvent } from './browser-phone';

type Open = (link: { path: string; initial: boolean }) => Promise<string>;

/** Hands links to the app as a phone does: the first one names what is drawn first. */
export function startWithLinks(start: () => void, open: Open): void {
  onPhoneEvent('phone:link', (link) => void open({ path: link, initial: false }));
  const { link } = browserPhone();
  if (!link) return start();
  void open({ path: link, initial: true }).then((target) => {
    window.history.replaceState(null, '', target.replace(/^\w+:\/+/, '/'));
    start();
  });
}
