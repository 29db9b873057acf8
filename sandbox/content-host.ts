import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { send, type Routes } from './http.ts';

const folder = path.join(import.meta.dirname, 'content');
const types: Record<string, string> = { '.png': 'image/png', '.svg': 'image/svg+xml' };

/** The app's public pictures, under the paths that they have on their real host. */
export const contentRoutes: Routes = {
  'GET /public/*': (exchange) => {
    const file = path.join(folder, path.normalize(exchange.url.pathname.replace('/public', '')));
    const type = types[path.extname(file)];
    if (!type || !existsSync(file)) return send(exchange, 404, 'Not found');
    return send(exchange, 200, readFileSync(file), { 'Content-Type': type });
  },
};
