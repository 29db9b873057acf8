import { formatFileMetadata, getFileNameWithoutExtension } from './file-texts';

test.each([
  ['application/pdf', 1_536, 'PDF - 2KB'],
  ['image/jpeg', 10_485_760, 'JPEG - 10MB'],
  ['text/plain', 1_023, '1023B'],
  ['application/pdf', null, 'PDF'],
  [null, 1_048_575, '1024KB'],
  ['image/tiff', 0, 'TIFF - 0B'],
  [null, undefined, ''],
])('%s of %s bytes is "%s"', (mimeType, size, text) =>
  expect(formatFileMetadata(mimeType, size)).toBe(text),
);

test.each([
  ['my.policy.pdf', 'my'],
  ['policy', 'policy'],
])('"%s" is shown as "%s"', (name, shown) => expect(getFileNameWithoutExtension(name)).toBe(shown));
