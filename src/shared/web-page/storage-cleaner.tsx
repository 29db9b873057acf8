import { useRef } from 'react';
import { WebView } from 'react-native-webview';
import { useTimeout } from '@/shared/hooks/use-timeout';
import { emptyStorageScript } from './empty-storage-script';
import { noteEmptied } from './left-storage';

/** Then the page opens all the same, and the next one tries again. */
const LONGEST_WAIT_MS = 3_000;

/** An empty page in the name of the origin, which deletes what that has kept before any of its own can read it. */
export function StorageCleaner({ origin, onDone }: { origin: string; onDone: () => void }) {
  const view = useRef<WebView<object>>(null);
  useTimeout(onDone, LONGEST_WAIT_MS);
  return (
    <WebView
      ref={view}
      source={{ html: cleaningPage, baseUrl: origin }}
      onMessage={() => {
        view.current?.clearCache?.(true);
        view.current?.clearFormData?.();
        noteEmptied(origin);
        onDone();
      }}
    />
  );
}

const cleaningPage = `<script>${emptyStorageScript}.then(() => ReactNativeWebView.postMessage('done'))</script>`;
