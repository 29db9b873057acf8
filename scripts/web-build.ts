import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { root, runQuietly } from './step.ts';

type Build = 'app' | 'gallery';

const folder = (build: Build) => path.join(root, '.cache/web', build);

/** Builds the app (or the gallery of its components) for a browser, as it would be published. */
export async function buildForBrowser(build: Build) {
  const { code, output } = await runQuietly(
    'expo',
    // The tests that run beside it need cores too.
    ['export', '--platform', 'web', '--output-dir', folder(build), '--max-workers', '3'],
    {
      CI: '1',
      EXPO_NO_TYPESCRIPT_SETUP: '1',
      EXPO_PUBLIC_STAND_IN_SERVERS: '1',
      EXPO_PUBLIC_LENDER_URL: '/lender',
      HEARTHLANE_GALLERY: build === 'gallery' ? '1' : '',
    },
  );
  if (code !== 0) throw new Error(output);
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.css': 'text/css; charset=utf-8',
  '.ttf': 'font/ttf',
  '.ico': 'image/x-icon',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
};

/** An address may be anything, such as a link with a broken percent escape: that is no file. */
function pathOf(address = '/') {
  try {
    return decodeURIComponent(new URL(address, 'http://localhost').pathname);
  } catch {
    return '/';
  }
}

/** Answers requests from this machine, on a free port. */
export async function serveHere(answer: RequestListener) {
  const server = createServer(answer);
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { url: `http://localhost:${port}`, stop: () => server.close() };
}

/** Serves a build; every address that is no file opens the app, which finds its own way. */
export const serveBuild = (build: Build) =>
  serveHere((request, response) => {
    const wanted = path.join(folder(build), path.normalize(pathOf(request.url)));
    const file =
      existsSync(wanted) && statSync(wanted).isFile()
        ? wanted
        : path.join(folder(build), 'index.html');
    response.setHeader('Content-Type', types[path.extname(file)] ?? 'application/octet-stream');
    // The names of these change with what is in them.
    if (file.includes('/_expo/static/') || file.includes('/assets/')) {
      response.setHeader('Cache-Control', 'max-age=31536000, immutable');
    }
    createReadStream(file).pipe(response);
  });
