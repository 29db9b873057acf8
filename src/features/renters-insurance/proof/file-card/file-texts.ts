import { i18n } from '@/shared/localization/i18n';

const units = ['B', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

/** "2KB". The unit is chosen before the number is rounded. */
export function getFileSizeWithUnit(bytes?: number | null): string {
  if (!bytes) return '0B';
  const exponent = Math.floor(Math.log(bytes) / Math.log(1024));
  return `${Math.round(bytes / 1024 ** exponent)}${units[exponent]}`;
}

/** "PDF" or "JPEG": what residents can pick are documents of that kind, and pictures. */
const extensionOf = (mimeType?: string | null) =>
  /^(?:image\/|application\/(?=pdf))(\w+)$/.exec(mimeType ?? '')?.[1]?.toUpperCase();

/** "PDF - 2MB", or what is known of it. */
export const formatFileMetadata = (mimeType?: string | null, size?: number | null): string =>
  [extensionOf(mimeType), size == null ? undefined : getFileSizeWithUnit(size)]
    .filter(Boolean)
    .join(' - ');

/** "my" of "my.policy.pdf" */
export const getFileNameWithoutExtension = (name: string) => name.split('.')[0] ?? '';

export function formatFileName(name?: string | null, stripExtension = true): string {
  if (!name) {
    return i18n.t('rentersInsurance:tpi.policyUploadStateActionSheet.error.fileNameNotFound');
  }
  return stripExtension ? getFileNameWithoutExtension(name) : name;
}
