import type { Exchange } from './http.ts';

const longest = 5_000;

/** Every request since the last reset, as tests read it. */
export class RequestRecord {
  #exchanges: { time: string; exchange: Exchange }[] = [];

  clear() {
    this.#exchanges = [];
  }

  add(exchange: Exchange) {
    this.#exchanges.push({ time: new Date().toISOString(), exchange });
    if (this.#exchanges.length > longest) this.#exchanges.shift();
  }

  list() {
    return this.#exchanges.map(({ time, exchange: { method, url, headers, body, notes } }) => ({
      time,
      method,
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers,
      ...(notes.rootFields
        ? { rootFields: notes.rootFields, variables: notes.variables }
        : { body: readable(body.toString('utf8')) }),
      answered: notes.answered && {
        status: notes.answered.status,
        body: readable(notes.answered.text),
      },
    }));
  }
}

export type RecordedRequest = ReturnType<RequestRecord['list']>[number];

function readable(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
