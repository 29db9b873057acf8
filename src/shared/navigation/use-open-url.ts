import { useRef } from 'react';
import { Datadog } from '@/shared/monitoring/datadog';
import { openExternalLink } from '@/shared/platform/in-app-browser';
import { useBaseUrl } from '@/shared/session/session-hooks';

type OpenOptions = {
  /** Resolve the link against the API's base URL. */
  prependWithBase?: boolean;
  newTab?: boolean;
};

/** After this time, the page covers the app, and the link can be pressed again. */
const OPENING_MS = 1000;

/** Opens a page in the in-app browser. A failure is reported; the screen stays as it was. */
export function useOpenUrl() {
  const baseUrl = useBaseUrl();
  const opening = useRef<string>(undefined);

  const openUrl = async (
    link: string,
    { prependWithBase = true, newTab = true }: OpenOptions = {},
  ) => {
    let target = link;
    try {
      if (prependWithBase) target = new URL(link, baseUrl).toString();
      await openExternalLink(target, newTab);
    } catch (error) {
      Datadog.addError(error instanceof Error ? error : new Error(JSON.stringify(error)), {
        message: `Error opening ${target}`,
      });
    }
  };
  return {
    /** Two presses on the same link open one page. */
    openUrl: (link: string, options?: OpenOptions) => {
      if (opening.current === link) return;
      opening.current = link;
      setTimeout(() => {
        if (opening.current === link) opening.current = undefined;
      }, OPENING_MS);
      void openUrl(link, options);
    },
  };
}
