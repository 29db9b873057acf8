import { closeBrowser, launchBrowser, newPhone } from '../../e2e/app.ts';
import { startTestSandbox } from '../../sandbox/testing/sandbox-client.ts';
import { buildForBrowser, serveBuild } from '../web-build.ts';
import type { Measurement } from '../bench.ts';

/** Counts the modules whose code runs, by standing between the bundle and its own register. */
function countModules() {
  type Define = (factory: (...args: unknown[]) => unknown, ...rest: unknown[]) => unknown;
  const counted = globalThis as unknown as { modulesRun: number };
  counted.modulesRun = 0;
  let counting: Define | undefined;
  Object.defineProperty(globalThis, '__d', {
    // The register is only made where there is none yet.
    get: () => counting,
    set(define: Define) {
      counting = (factory, ...rest) =>
        define(
          (...args) => {
            counted.modulesRun++;
            return factory(...args);
          },
          ...rest,
        );
    },
  });
}

/** Sums how long the main thread was busy beyond the 50 ms that nobody notices. */
function watchMainThread() {
  const watched = globalThis as unknown as { blocked: number };
  watched.blocked = 0;
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) watched.blocked += duration - 50;
  }).observe({ type: 'longtask', buffered: true });
}

async function openOnce(appUrl: string, servers: { url: string }) {
  const context = await newPhone();
  const page = await context.newPage();
  // As the app itself remembers a server that somebody chose on the sign-in screen.
  await page.addInitScript(
    (baseUrl) => localStorage.setItem('device-storer\\auth-storage', JSON.stringify({ baseUrl })),
    servers.url,
  );
  await page.addInitScript(countModules);
  await page.addInitScript(watchMainThread);
  let bytes = 0;
  page.on('response', async (response) => {
    if (!response.url().endsWith('.js')) return;
    bytes += (await response.body().catch(() => Buffer.alloc(0))).length;
  });
  const start = performance.now();
  await page.goto(appUrl);
  await page.getByRole('button', { name: 'Log in' }).click({ trial: true });
  const milliseconds = performance.now() - start;
  const { modulesRun, blocked } = await page.evaluate(() => {
    const measured = globalThis as unknown as { modulesRun: number; blocked: number };
    return { modulesRun: measured.modulesRun, blocked: measured.blocked };
  });
  const devtools = await context.newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  await devtools.send('Performance.enable');
  const { metrics } = await devtools.send('Performance.getMetrics');
  const heap = metrics.find(({ name }) => name === 'JSHeapUsedSize')?.value ?? 0;
  await context.close();
  return { milliseconds, modulesRun, blocked, heap, bytes };
}

const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? 0;

/** From opening the page to a sign-in screen that can be used. */
export async function measureFirstScreen(): Promise<Measurement[]> {
  await buildForBrowser('app');
  const [app, servers] = await Promise.all([serveBuild('app'), startTestSandbox()]);
  await launchBrowser([]);
  const runs: Awaited<ReturnType<typeof openOnce>>[] = [];
  for (let run = 0; run < 5; run++) runs.push(await openOnce(app.url, servers));
  await closeBrowser();
  app.stop();
  servers.stop();
  const of = (key: keyof (typeof runs)[number]) => median(runs.map((run) => run[key]));
  return [
    { name: 'JavaScript loaded before sign-in', value: of('bytes') / 1e6, unit: 'MB' },
    { name: 'Modules run before sign-in', value: of('modulesRun'), unit: '', goal: 900 },
    {
      name: 'Main thread blocked before sign-in',
      value: of('blocked'),
      unit: 'ms',
      goal: 60,
      isTime: true,
    },
    { name: 'Heap at sign-in', value: of('heap') / 1e6, unit: 'MB', goal: 9 },
    { name: 'From opening to a usable sign-in', value: of('milliseconds'), unit: 'ms' },
  ];
}
