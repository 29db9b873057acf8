import type { Page } from 'playwright-core';
import { closeBrowser, newPhone } from '../../e2e/app.ts';
import { buildForBrowser, serveBuild } from '../web-build.ts';
import type { Measurement } from '../bench.ts';

/** Reads for how many milliseconds the page's main thread was busy until now. */
async function watchMainThread(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
  };
}

const countRows = (page: Page) => page.getByTestId('message-list').getByTestId('message').count();

async function openConversation(url: string, messageCount: number) {
  const page = await (await newPhone()).newPage();
  const readBusyTime = await watchMainThread(page);
  await page.goto(`${url}/chat-list?count=${messageCount}`);
  await page.getByText('0: ').first().waitFor();
  return { page, readBusyTime, busy: await readBusyTime() };
}

/** Upwards by 30 screens, as with a thumb that is in a hurry. */
async function scrollUp({ page, readBusyTime }: Awaited<ReturnType<typeof openConversation>>) {
  const start = await readBusyTime();
  let mostRows = 0;
  await page.getByTestId('message-list').hover();
  for (let flick = 0; flick < 60; flick++) {
    await page.mouse.wheel(0, -425);
    await page.waitForTimeout(50);
    mostRows = Math.max(mostRows, await countRows(page));
  }
  return { busy: (await readBusyTime()) - start, mostRows };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

const given = process.env.HEARTHLANE_GALLERY_URL;
if (!given) await buildForBrowser('gallery');
const gallery = given ? { url: given, stop: () => {} } : await serveBuild('gallery');

async function measureOnce() {
  const short = await openConversation(gallery.url, 30);
  const long = await openConversation(gallery.url, 2000);
  const scrolled = await scrollUp(long);
  await Promise.all([short.page.context().close(), long.page.context().close()]);
  return { timesShort: long.busy / short.busy, opening: long.busy, ...scrolled };
}

const runs: Awaited<ReturnType<typeof measureOnce>>[] = [];
for (let run = 0; run < 3; run++) runs.push(await measureOnce());
await closeBrowser();
gallery.stop();

const of = (key: keyof (typeof runs)[number]) => median(runs.map((run) => run[key]));
const measurements: Measurement[] = [
  { name: 'Rows mounted of 2,000 messages', value: of('mostRows'), unit: '', goal: 30 },
  { name: 'Opening 2,000 messages', value: of('opening'), unit: 'ms busy' },
  {
    name: 'Opening 2,000 messages against 30',
    value: of('timesShort'),
    unit: 'times',
    goal: 1.3,
    isTime: true,
  },
  { name: 'Scrolling past 30 screens of messages', value: of('busy'), unit: 'ms busy' },
];
for (const measurement of measurements) console.log(JSON.stringify(measurement));
