/*
 * Drives the upload hook from the pick to the finished PUT, with the phone's pickers, files and
 * image conversion mocked while the API and the storage are played by a sandbox server. willPick
 * queues what the mocked library returns next, and openComposer renders the hook inside a urql
 * Provider and hands out functions to use it. The pictures live in a store outside the hook, so a
 * test can close one composer and find them again in the next.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync, type ImagePickerResult } from 'expo-image-picker';
import type { ReactNode } from 'react';
import { Alert, Linking } from 'react-native';
import { Provider, type Client } from 'urql';
import { initializeLocalization } from '@/shared/localization/i18n';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import { testSandbox } from '../../../../sandbox/testing/test-sandbox';
import { en } from '../texts/en';
import { addImages } from './selected-images';
import { MAX_FILE_SIZE_BYTES, useAttachmentUpload } from './use-attachment-upload';

// The phone's pickers would bring the phone's own network with them.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  // Neither granted nor open to another question: this is the refusal that the camera test needs
  // to be led to the settings.
  getCameraPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
}));
jest.mock('@/shared/session/session-hooks', () => ({
  useResidencyId: () => 'residency-living-in',
  useUserInfo: () => null,
}));
jest.mock('expo-document-picker', () => ({}));
/** What the phone's files hold. */
const mockFiles: Record<string, string> = {};
jest.mock('expo-file-system', () => ({
  // A plain function can be called with new, which an arrow function can't, and the object it
  // returns then takes the place of the instance. A URI that has no entry in mockFiles reads as a
  // file of 0 bytes.
  File: function LocalFile(uri: string) {
    const bytes = new TextEncoder().encode(mockFiles[uri]);
    return { size: bytes.length, bytes: async () => bytes };
  },
}));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));

const {
  uploadFailed,
  fileSizeTooLarge: tooLarge,
  unsupportedFileType: unsupportedType,
  unexpectedError,
} = en.conversationPage.errors;

const sandbox = testSandbox();
let client: Client;
// The composers here share the draft id 'any', so a picture left over from one test would turn up
// in the next.
beforeEach(() => ResidentStorer.clear());
beforeAll(async () => {
  initializeLocalization({ messages: { en: () => en, es: () => en } });
  ({ client } = await signedInClient(sandbox));
});

/**
 * The size agrees with the content below: 'bytes' is encoded as 5 bytes.
 */
const photo = { uri: 'file:///photo', mimeType: 'image/png', fileSize: 5 };
mockFiles[photo.uri] = 'bytes';
/**
 * Each call queues one answer of the library, for one launch. The given fields override those of
 * the photo, so an empty object picks the photo as it is.
 */
const willPick = (...assets: object[]) =>
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: assets.map((changes) => ({ ...photo, ...changes })),
  } as unknown as ImagePickerResult);

async function openComposer() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider value={client}>{children}</Provider>
  );
  const conversation = {
    residencyId: 'residency-living-in',
    conversationId: 'any',
    draftId: 'any',
  };
  const hook = await renderHook(() => useAttachmentUpload(conversation), { wrapper });
  // Read anew at each call, because a render replaces result.current and a kept value would show
  // the pictures of an earlier render.
  const now = () => hook.result.current;
  // The hook's promise ends after the upload and not just after the pick, so the status is final
  // once this has been awaited.
  const pick = async (asset: object) => {
    willPick(asset);
    await act(() => now().handleImageUpload(false));
  };
  return { now, pick, close: () => hook.unmount() };
}

it('uploads the same picture twice as two, and lets each go alone', async () => {
  const { now, pick } = await openComposer();
  await pick({});
  await pick({});
  const [first, second] = now().selectedImages;
  expect([first, second]).toMatchObject([{ uploadStatus: 'success' }, { uploadStatus: 'success' }]);
  // Both pictures have the same URI, so the id alone tells which one goes.
  await act(() => now().handleRemoveImage(first!.id));
  expect(now().selectedImages).toEqual([second]);
});

it('shows a HEIC photo while it becomes a JPEG, unless it is removed meanwhile', async () => {
  const { now } = await openComposer();
  // Replaced as soon as saveAsync is called, which lets the test decide when the conversion ends.
  let finish = (_jpeg: { uri: string }) => {};
  const saveAsync = () => new Promise((resolve) => (finish = resolve));
  const copies = { renderAsync: async () => ({ saveAsync: async () => ({}) }) };
  const conversions = { renderAsync: async () => ({ saveAsync }) };
  // A call with options gets the copy, which is done at once. One without options gets the
  // conversion, which stays open until finish is called.
  jest
    .mocked(ImageManipulator.manipulate)
    .mockImplementation((_uri, options) => (options ? copies : conversions) as never);
  const jpeg = { uri: 'file:///jpeg' };
  mockFiles[jpeg.uri] = 'jpeg bytes';

  const pickHeic = async () => {
    willPick({ mimeType: 'image/heic' });
    let picking = Promise.resolve();
    // The pick can't be awaited here, as it ends after the conversion. The timer gives the pending
    // promises time to put the picture into the store before act returns.
    await act(async () => {
      picking = now().handleImageUpload(false);
      await new Promise((resolve) => setTimeout(resolve));
    });
    expect(now().hasUploadingImages).toBe(true);
    // The promise is wrapped in an object because an async function that returned it bare would
    // wait for it, and finish is called only after this function has come back.
    return { picking };
  };
  const kept = await pickHeic();
  finish(jpeg);
  await act(() => kept.picking);
  // The picture keeps the URI of the photo for display, while its type and the bytes sent are
  // those of the JPEG.
  expect(now().selectedImages).toMatchObject([
    { uri: photo.uri, mimeType: 'image/jpeg', uploadStatus: 'success' },
  ]);
  const [request] = (await sandbox.requests()).filter(({ method }) => method === 'PUT');
  expect(request).toMatchObject({ body: 'jpeg bytes', headers: { 'content-type': 'image/jpeg' } });

  const removed = await pickHeic();
  // The kept picture is at index 0, so index 1 is the new one. Once the conversion ends, upload
  // finds no image with that id and returns without an error text.
  await act(() => now().handleRemoveImage(now().selectedImages[1]!.id));
  finish(jpeg);
  await act(() => removed.picking);
  expect(now()).toMatchObject({ selectedImages: [{}], fileValidationError: '' });
});

it.each([
  ['a refusal', { problem: 'GenericProblem' }],
  ['an empty list', { data: { fileUploads: [] } }],
  ['a broken connection', { none: 'before' }],
  ['a place that takes nothing', undefined],
] as const)('keeps a picture after %s, until the next try', async (_case, answer) => {
  const { now, pick } = await openComposer();
  if (answer) await sandbox.answer({ field: 'createFileUploads', answer });
  else {
    // The reservation succeeds here and the PUT fails, so this case goes through the exception of
    // uploadImagesToS3, while the other three end without a slot.
    const upload = { url: `${sandbox.url}/storage/nowhere`, headers: '{}' };
    const data = { fileUploads: [{ attachmentId: 'a', filename: 'a', upload }] };
    await sandbox.answer({ field: 'createFileUploads', answer: { data } });
  }
  await pick({});
  expect(now()).toMatchObject({
    selectedImages: [{ uploadStatus: 'failed' }],
    fileValidationError: uploadFailed,
  });
  await sandbox.reset();
  ({ client } = await signedInClient(sandbox));
  // The retry takes up the pictures that are 'failed' and have no problem, and resets
  // isFailureTold, which makes the error text go away.
  await act(() => now().handleRetry());
  expect(now()).toMatchObject({
    selectedImages: [{ uploadStatus: 'success' }],
    fileValidationError: '',
  });
});

it('says at the next look what was refused while the composer was closed, until that is read', async () => {
  const { now, close } = await openComposer();
  willPick({ mimeType: 'image/tiff' });
  // Not awaited, so that the composer is gone before the refusal is known. The refusal is kept on
  // the picture in the store, where the next composer with this draft finds it.
  const picking = now().handleImageUpload(false);
  await close();
  await picking;
  const later = await openComposer();
  expect(later.now()).toMatchObject({ selectedImages: [], fileValidationError: unsupportedType });
  await act(() => later.now().clearFileValidationError());
  await later.close();
  expect((await openComposer()).now().fileValidationError).toBe('');
});

it('goes on with a picture that was on its way when the app ended', async () => {
  // 'failed' also stands for waiting. When the composer opens, its effect sets such a picture to
  // 'uploading' and sends the file kept in picked.
  addImages([
    {
      id: 'left',
      draftId: 'any',
      uri: photo.uri,
      mimeType: photo.mimeType,
      uploadStatus: 'failed',
      picked: { source: 'library', ...photo },
    },
  ]);
  const { now } = await openComposer();
  expect(now().hasUploadingImages).toBe(true);
  // A failed picture counts as uploading as well, so a failed try wouldn't end this wait.
  await waitFor(() => expect(now().hasUploadingImages).toBe(false));
});

it('leads whoever has refused the camera to the settings', async () => {
  const alert = jest.spyOn(Alert, 'alert');
  const { now } = await openComposer();
  await act(() => now().handleImageUpload(true));
  // The buttons are the third argument of Alert.alert, and calling onPress stands for the tap.
  alert.mock.lastCall?.[2]?.find(({ text }) => text === 'Open Settings')?.onPress?.();
  expect(Linking.openSettings).toHaveBeenCalled();
});

// The limit itself is allowed: 12 * 1024 * 1024 = 12582912 bytes pass, and one byte more is
// refused. The size that the picker states decides, since the mocked file has 5 bytes in each
// case.
it.each([
  ['', { fileSize: MAX_FILE_SIZE_BYTES }],
  [tooLarge, { fileSize: MAX_FILE_SIZE_BYTES + 1 }],
  [unsupportedType, { mimeType: 'image/tiff' }],
  [unexpectedError, { fileSize: null }],
])('says "%s" of a picture with %j', async (text, changes) => {
  const { now, pick } = await openComposer();
  await pick(changes);
  expect(now().fileValidationError).toBe(text);
  expect(now().selectedImages).toHaveLength(text ? 0 : 1);
});
