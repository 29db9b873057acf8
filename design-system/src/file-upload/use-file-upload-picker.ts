import { getDocumentAsync, type DocumentPickerAsset } from 'expo-document-picker';
import { useCallback, useState } from 'react';

import { MEGABYTE, type FileUploadItem } from './file-upload-item';

type FileUploadPickerOptions = {
  /** Media types or patterns. */
  allowedTypes?: string[];
  /** In bytes. */
  maxFileSize?: number;
  multiple?: boolean;
};

export type FileUploadPickerResult = {
  status: 'success' | 'cancelled' | 'error';
  /** Files that are too large are among them, with their error. */
  files: FileUploadItem[];
};

const anyType = ['*/*'];

/** Lets somebody choose documents. `pickFiles` never fails: the result says how it went. */
export function useFileUploadPicker({
  allowedTypes = anyType,
  maxFileSize = 10 * MEGABYTE,
  multiple = true,
}: FileUploadPickerOptions = {}) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);

  const pickFiles = useCallback(async (): Promise<FileUploadPickerResult> => {
    setIsPickerOpen(true);
    try {
      const picked = await getDocumentAsync({
        type: allowedTypes,
        multiple,
        copyToCacheDirectory: true,
      });
      const files = (picked.assets ?? []).map((document) => toItem(document, maxFileSize));
      return { status: files.length > 0 ? 'success' : 'cancelled', files };
    } catch {
      return { status: 'error', files: [] };
    } finally {
      setIsPickerOpen(false);
    }
  }, [allowedTypes, maxFileSize, multiple]);

  return { pickFiles, isPickerOpen };
}

function toItem(document: DocumentPickerAsset, maxFileSize: number): FileUploadItem {
  const size = document.size ?? 0;
  const isTooLarge = size > maxFileSize;
  return {
    id: generateId(),
    name: document.name,
    size,
    mimeType: document.mimeType ?? 'application/octet-stream',
    uri: document.uri,
    status: isTooLarge ? 'error' : 'ready',
    ...(isTooLarge && {
      errorMessage: `File exceeds ${Math.round(maxFileSize / MEGABYTE)}MB limit`,
    }),
  };
}

const generateId = () => `${Date.now()}-${Math.random().toString(36).slice(2, 9)}`;
