import type { Exchange } from './http.ts';

const longest = 5_000;

/** Every request since the last reset, as tests read it. */
export class RequestRecord {
  #requests: (Omit<Exchange, 'response'> & { time: string })[] = [];

  clear() {
    this.#requests = [];
  }

  add({ response: _response, ...request }: Exchange) {
    this.#requests.push({ time: new Date().toISOString(), ...request });
    if (this.#requests.length > longest) this.#requests.shift();
  }

  list() {
    return this.#requests.map(({ time, method, url, headers, body, notes }) => ({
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
