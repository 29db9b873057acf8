import { browserPhone } from './browser-phone';
import { openByPhone } from './outgoing-links';

export const canOpenWebBrowser = async (): Promise<boolean> => !browserPhone().hasNoBrowser;
export const getBrowserPackages = async (): Promise<string> => '{}';
export const getLastingBrowserOptions = async (): Promise<{ browserPackage?: string }> => ({});

export async function openExternalLink(url: string, newTab = true): Promise<void> {
  window.open(url, newTab ? '_blank' : '_self', 'noopener');
}

/** No browser opens an address of the app: the page tells the window that opened it. */
export async function openUntilReturn(url: string, returnUrl: string): Promise<string | undefined> {
  const page = window.open(url, '_blank', 'popup');
  if (!page) throw new Error('The browser keeps pages from opening');
  return new Promise((resolve) => {
    const end = (address?: string) => {
      clearInterval(watch);
      window.removeEventListener('message', hear);
      resolve(address);
    };
    const watch = setInterval(() => page.closed && end(), 200);
    const hear = ({ source, data }: MessageEvent) => {
      if (source !== page || !String(data).startsWith(returnUrl)) return;
      page.close();
      end(data);
      void openByPhone(data);
    };
    window.addEventListener('message', hear);
  });
}

export const openOutsideApp = (url: string): Promise<void> => openExternalLink(url);

/** A browser keeps what its pages have kept: residents use phones. */
export const removePageTraces = async (): Promise<void> => {};
