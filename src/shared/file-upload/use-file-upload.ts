import { useCallback } from 'react';
import { useClient } from 'urql';
import { useResidencyId } from '@/shared/session/session-hooks';
import type { UploadFile } from './upload-file';
import { uploadFiles as upload } from './upload-files';

/** Uploads files that belong to the selected home. */
export function useFileUpload() {
  const client = useClient();
  const residencyId = useResidencyId();
  const uploadFiles = useCallback(
    (files: UploadFile[], retries?: number) => upload({ client, residencyId }, files, retries),
    [client, residencyId],
  );
  return { uploadFiles };
}
