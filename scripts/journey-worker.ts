import path from 'node:path';
import { suite } from 'node:test';
import { pathToFileURL } from 'node:url';
import { closeBrowser } from '../e2e/app.ts';
import { root } from './step.ts';

// One of the processes that share the journeys of a run: it takes one file after the other until none is left.
// Its browser stays open for all of them, and so has the app's scripts at hand.
const takeNext = async () => (await fetch(process.env.HEARTHLANE_JOURNEYS!)).text();

for (let file = await takeNext(); file; file = await takeNext()) {
  // What hangs counts as failed. A resident's journey has a limit of its own, and first waits for room.
  const timeout = file.startsWith('gallery/') ? 600_000 : Infinity;
  await suite(file, { timeout }, async () => {
    await import(pathToFileURL(path.resolve(root, file)).href);
  });
}
await closeBrowser();
