// Stands for the streams that a phone's engine lacks and Expo brings along, 125 kB that run before
// anything else. The app reads every answer as a whole: the phone's `fetch` makes a stream only to show
// that others may not read it. To be dropped when Expo loads its streams where they are first used.
globalThis.ReadableStream = function ReadableStream() {
  const stream = { locked: false, getReader: () => void (stream.locked = true) };
  return stream;
};
