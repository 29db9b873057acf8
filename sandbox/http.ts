import type { IncomingMessage, ServerResponse } from 'node:http';
import { frameScript, withFirst } from '../src/shared/web-page/frame-script.ts';

/** One request with its body read, and the ways to answer it. */
export type Exchange = {
  method: string;
  /** Resolved against the address that the caller used, so a phone gets links that it can reach. */
  url: URL;
  headers: IncomingMessage['headers'];
  body: Buffer;
  response: ServerResponse;
  /** Milliseconds by which the answer comes late. */
  delay: number;
  /** What the record of requests shows of the answer. */
  notes: { answered?: { status: number | 'none'; text: string } };
};

export type Handler = (exchange: Exchange) => unknown;

/** Handlers by method and path; a path that ends in "/*" stands for everything below it. */
export type Routes = Record<string, Handler>;

export const origin = ({ url }: Exchange) => url.origin;

export async function readExchange(
  request: IncomingMessage,
  response: ServerResponse,
): Promise<Exchange> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return {
    method: request.method ?? 'GET',
    url: new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`),
    headers: request.headers,
    body: Buffer.concat(chunks),
    response,
    delay: 0,
    notes: {},
  };
}

export function findHandler(routes: Routes, { method, url }: Exchange): Handler | undefined {
  const exact = routes[`${method} ${url.pathname}`];
  if (exact) return exact;
  const above = Object.keys(routes)
    .filter(
      (route) => route.endsWith('/*') && `${method} ${url.pathname}`.startsWith(route.slice(0, -1)),
    )
    .sort((one, other) => other.length - one.length)[0];
  return above === undefined ? undefined : routes[above];
}

export function send(
  exchange: Exchange,
  status: number,
  body: string | Buffer = '',
  headers: Record<string, string> = {},
) {
  const { response, delay, notes } = exchange;
  after(delay, () => {
    if (response.writableEnded) return;
    if (response.destroyed) {
      // Whoever has asked is gone, as when a page closes.
      notes.answered = { status: 'none', text: '' };
      return;
    }
    notes.answered = { status, text: typeof body === 'string' ? body : `${body.length} bytes` };
    const isPage = (headers['Content-Type'] ?? 'text/html').startsWith('text/html');
    // In a frame, partners' pages tell the app what a phone's web view would see by itself.
    const isInFrame = isPage && exchange.headers['sec-fetch-dest'] === 'iframe';
    response
      .writeHead(status, { 'Cache-Control': 'no-store', ...headers })
      .end(isInFrame ? withFirst(frameScript(status), String(body)) : body);
  });
}

const after = (delay: number, answer: () => void) =>
  delay > 0 ? void setTimeout(answer, delay) : answer();

export const sendJson = (exchange: Exchange, body: unknown, status = 200) =>
  send(exchange, status, JSON.stringify(body), { 'Content-Type': 'application/json' });

export const sendPage = (exchange: Exchange, html: string, status = 200) =>
  send(exchange, status, html, { 'Content-Type': 'text/html; charset=utf-8' });

export const redirect = (exchange: Exchange, location: string) =>
  send(exchange, 303, '', { Location: location });

/** Ends the connection without an answer, as a phone that loses its signal sees it. */
export function hangUp({ response, delay, notes }: Exchange) {
  after(delay, () => {
    notes.answered = { status: 'none', text: '' };
    response.destroy();
  });
}

/**
 * Ends the connection within the answer. When it ends before the first byte, a browser that reuses a
 * connection sends the request again by itself, and it would be carried out after all.
 */
export function breakOff({ response, delay, notes }: Exchange) {
  after(delay, () => {
    notes.answered = { status: 'none', text: '' };
    response.writeHead(200, { 'Content-Type': 'application/json' });
    response.write(' ', () => response.destroy());
  });
}

export const readForm = ({ body }: Exchange) =>
  Object.fromEntries(new URLSearchParams(body.toString('utf8')));

/** The body as a JSON object; undefined when it isn't one. */
export function readJson({ body }: Pick<Exchange, 'body'>): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(body.toString('utf8'));
    return isRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The browser build lives on another port; it may call everything here, with any header. */
export function allowCrossOrigin({ response, headers }: Exchange) {
  if (!headers.origin) return;
  response.setHeader('Access-Control-Allow-Origin', headers.origin);
  response.setHeader('Vary', 'Origin');
  response.setHeader('Access-Control-Expose-Headers', '*');
  response.setHeader('Access-Control-Allow-Credentials', 'true');
  const asked = headers['access-control-request-headers'];
  if (asked) response.setHeader('Access-Control-Allow-Headers', asked);
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT, PATCH, DELETE, OPTIONS');
  response.setHeader('Access-Control-Max-Age', '600');
}
