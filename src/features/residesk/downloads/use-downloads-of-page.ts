import { useEffect } from 'react';
import { onPageDownload } from '@/shared/platform/page-downloads';
import { AuthContext } from '@/shared/session/auth-context';
import { rootStore } from '../store/root-store';

/** Takes over the files that the portal's page brings. */
export function useDownloadsOfPage() {
  const actor = AuthContext.useActorRef();
  useEffect(
    () =>
      onPageDownload((url) => {
        void rootStore.fileDownloadCollectionStore.createTransfer(url, actor);
      }),
    [actor],
  );
}
