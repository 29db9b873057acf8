import { SheetManager } from 'design-system';
import type { RefObject } from 'react';
import { useClient } from 'urql';
import type { PickedFile } from '@/shared/file-picking/pick-file';
import { useFilePicker } from '@/shared/file-picking/use-file-picker';
import { i18n } from '@/shared/localization/i18n';
import { useWhenInFront } from '@/shared/navigation/use-when-in-front';
import { useResidencyId } from '@/shared/session/session-hooks';
import { PolicyUploadStateActionSheetName } from '../sheets';
import { usePolicyDirectUploadStateStore, type FilePickerType } from './direct-upload-store';
import { ACCEPTED_INSURANCE_FILE_TYPES, fileUploadToFileInfo, readPicked } from './picked-document';
import { reportUpload, type UploadProgress } from './report-upload';

/**
 * Lets the resident pick the document of a policy, and says so when that one can't be uploaded. What is
 * still being picked when `turn` changes is forgotten.
 */
export function usePickFileDirectUpload(onPicked: () => void, turn: RefObject<number>) {
  const api = { client: useClient(), residencyId: useResidencyId() };
  const whenInFront = useWhenInFront();
  const store = usePolicyDirectUploadStateStore;
  const report = (progress: UploadProgress) => reportUpload(api, store.getState(), progress);

  const take = (uploadType: FilePickerType, picked: PickedFile | undefined) => {
    const file = picked
      ? readPicked(picked)
      : {
          code: 'custom',
          message: i18n.t('rentersInsurance:tpi.upload.errorMessages.pickingDocument'),
        };
    store.getState().setData({ uploadType });
    if ('code' in file) {
      report({ step: 'FilePicker', file: file.erroredFileInfo, error: file });
      void SheetManager.show(PolicyUploadStateActionSheetName, { payload: file });
      return;
    }
    store.getState().setData({ directUploadFile: file });
    report({ step: 'FilePicker', file: fileUploadToFileInfo(file) });
    onPicked();
  };

  const pickFile = useFilePicker('policy', (photo) => take('image', photo));
  const pick = async (source: 'documents' | 'library', uploadType: FilePickerType) => {
    const { current: ownTurn } = turn;
    const result = await pickFile(source, { types: ACCEPTED_INSURANCE_FILE_TYPES });
    if (result.status === 'cancelled') return;
    const picked = result.status === 'picked' ? result.file : undefined;
    whenInFront(() => ownTurn === turn.current && take(uploadType, picked));
  };
  return {
    pickDocumentDirectUpload: () => void pick('documents', 'document'),
    pickImageDirectUpload: () => void pick('library', 'image'),
  };
}
