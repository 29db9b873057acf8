// Stands for the streams that a phone's engine lacks and Expo brings along, 125 kB that run before
// anything else. The phone's `fetch` gives each answer as one: downloads read it piece by piece, and whoever
// reads an answer as a whole only locks it. It can no more than that. To be dropped when Expo loads its
// streams where they are first used.
globalThis.ReadableStream = function ReadableStream(source) {
  const pieces = [];
  const waiting = [];
  let isStarted = false;
  let end;

  const answer = () => {
    while (waiting.length > 0 && (pieces.length > 0 || end)) {
      const reading = waiting.shift();
      if (pieces.length > 0) reading.resolve({ done: false, value: pieces.shift() });
      else end(reading);
    }
  };
  const finish = (how) => {
    end ??= how;
    answer();
  };
  const controller = {
    desiredSize: 0,
    enqueue: (piece) => {
      pieces.push(piece);
      answer();
    },
    close: () => finish(({ resolve }) => resolve({ done: true, value: undefined })),
    error: (reason) => {
      controller.desiredSize = null;
      pieces.length = 0;
      finish(({ reject }) => reject(reason));
    },
  };
  const read = () =>
    new Promise((resolve, reject) => {
      waiting.push({ resolve, reject });
      if (!isStarted) source.start(controller);
      isStarted = true;
      answer();
      if (waiting.length > 0) source.pull(controller).catch(controller.error);
    });

  const stream = {
    locked: false,
    getReader: () => {
      stream.locked = true;
      return { read };
    },
  };
  return stream;
};
