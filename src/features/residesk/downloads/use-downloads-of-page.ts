import { useEffect } from 'react';
import { onPageDownload } from '@/shared/platform/page-downloads';
import { AuthContext } from '@/shared/session/auth-context';
import { createTransfer } from './file-downloads';

/** Takes over the files that the portal's page brings. */
export function useDownloadsOfPage() {
  const actor = AuthContext.useActorRef();
  useEffect(() => onPageDownload((url) => void createTransfer(url, actor)), [actor]);
}
