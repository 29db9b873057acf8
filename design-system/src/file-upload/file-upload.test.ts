import { act, renderHook } from '@testing-library/react-native';
import { getDocumentAsync } from 'expo-document-picker';
import { getFileTypeInfo } from './file-type-info';
import { formatFileSize } from './file-upload-item';
import { useFileUploadPicker } from './use-file-upload-picker';

jest.mock('expo-document-picker');
const picker = jest.mocked(getDocumentAsync);

it.each([
  [0, '0 B'],
  [1023, '1023 B'],
  [1024, '1.0 KB'],
  [1280, '1.3 KB'],
  [1024 ** 2 - 1, '1024.0 KB'],
  [1024 ** 2, '1.0 MB'],
  [1.25 * 1024 ** 2, '1.3 MB'],
  [1024 ** 3, '1024.0 MB'],
])('writes %d bytes as %s', (bytes, text) => expect(formatFileSize(bytes)).toBe(text));

it.each([
  ['policy.PDF', 'file-pdf-box'],
  ['photo.JPEG', 'file-jpg-box'],
  ['pdf', 'file-pdf-box'],
  ['backup.tar.gz', 'file-outline'],
  ['name.', 'file-outline'],
  ['constructor', 'file-outline'],
  ['', 'file-outline'],
])('gives "%s" the icon %s', (name, icon) => expect(getFileTypeInfo(name).icon).toBe(icon));

describe('picking files', () => {
  const limit = 10 * 1024 ** 2;
  const document = (size?: number) => ({
    name: 'a.pdf',
    uri: 'file:///a.pdf',
    size,
    lastModified: 0,
  });
  const pick = async () => {
    const { result } = await renderHook(() => useFileUploadPicker());
    const picked = await act(() => result.current.pickFiles());
    expect(result.current.isPickerOpen).toBe(false);
    return picked;
  };

  it('keeps a file that is too large, with the reason', async () => {
    picker.mockResolvedValue({
      canceled: false,
      assets: [document(limit), document(limit + 1), document()],
    });
    const { status, files } = await pick();
    expect(status).toBe('success');
    expect(files.map((file) => file.status)).toEqual(['ready', 'error', 'ready']);
    expect(files[1]?.errorMessage).toBe('File exceeds 10MB limit');
    expect(files[2]).toMatchObject({ size: 0, mimeType: 'application/octet-stream' });
    expect(new Set(files.map((file) => file.id)).size).toBe(3);
  });

  it('tells a failure from a change of mind', async () => {
    picker.mockResolvedValue({ canceled: true, assets: null });
    expect(await pick()).toEqual({ status: 'cancelled', files: [] });
    picker.mockResolvedValue({ canceled: false, assets: [] });
    expect(await pick()).toEqual({ status: 'cancelled', files: [] });
    picker.mockRejectedValue(new Error('no picker'));
    expect(await pick()).toEqual({ status: 'error', files: [] });
  });
});
