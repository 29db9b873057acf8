import { FetchResponse } from 'expo/build/winter/fetch/FetchResponse';
import { downloadFile } from './phone-files';

const mockWritten: number[] = [];
jest.mock('expo-file-system', () => ({
  File: class {
    create() {}
    open = () => ({
      writeBytes: (bytes: Uint8Array) => void mockWritten.push(...bytes),
      close() {},
    });
  },
}));

/** What the phone's own part of `fetch` does once somebody reads the answer. */
type Native = {
  emit: (event: string, detail?: unknown) => void;
  startStreaming: () => Promise<Uint8Array | null>;
};

function download(stream: (native: Native) => Uint8Array | null) {
  mockWritten.length = 0;
  const answer = new FetchResponse(() => {});
  const native = answer as unknown as Native;
  native.startStreaming = async () => stream(native);
  Object.defineProperties(answer, {
    status: { value: 200 },
    headers: { value: new Headers({ 'content-length': '3' }) },
  });
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(answer as unknown as Response);
  const progress: number[] = [];
  const done = downloadFile({
    url: 'https://portal.example/lease.pdf',
    path: 'file:///lease.pdf',
    headers: {},
    signal: new AbortController().signal,
    onHeaders: () => {},
    onProgress: (written) => void progress.push(written),
  });
  return { done, progress };
}

test('a download is written as it comes, in pieces or at once', async () => {
  const inPieces = download((native) => {
    native.emit('didReceiveResponseData', new Uint8Array([1, 2]));
    setTimeout(() => {
      native.emit('didReceiveResponseData', new Uint8Array([3]));
      native.emit('didComplete');
    });
    return null;
  });
  expect(await inPieces.done).toEqual({ status: 200 });
  expect(mockWritten).toEqual([1, 2, 3]);
  expect(inPieces.progress).toEqual([2, 3]);

  await download(() => new Uint8Array([4, 5, 6])).done;
  expect(mockWritten).toEqual([4, 5, 6]);
});

test('a download that breaks off fails', async () => {
  const { done } = download((native) => {
    native.emit('didReceiveResponseData', new Uint8Array([1]));
    setTimeout(() => native.emit('didFailWithError', 'Connection reset'));
    return null;
  });
  await expect(done).rejects.toThrow('Connection reset');
});
