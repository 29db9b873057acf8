import type { IconName } from '../icon';
import type { ColorRole } from '../theme/colors';

export type FileTypeInfo = { icon: IconName; color: ColorRole };

const picture = (icon: IconName): FileTypeInfo => ({ icon, color: 'tertiary' });
const letter: FileTypeInfo = { icon: 'file-document', color: 'primary' };
const anyFile: FileTypeInfo = { icon: 'file-outline', color: 'onSurfaceVariant' };

const typesByExtension = new Map<string, FileTypeInfo>([
  ['pdf', { icon: 'file-pdf-box', color: 'error' }],
  ['png', picture('file-png-box')],
  ['jpg', picture('file-jpg-box')],
  ['jpeg', picture('file-jpg-box')],
  ['doc', letter],
  ['docx', letter],
]);

export const getFileTypeInfo = (fileName: string): FileTypeInfo =>
  typesByExtension.get(fileName.split('.').at(-1)!.toLowerCase()) ?? anyFile;
