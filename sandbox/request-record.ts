/*
 * Keeps the latest requests in memory and turns them into plain data when asked. The GraphQL
 * operation is read as a request is added, but notes are read when the list is made, so an answer
 * noted in between still appears.
 */
import { Kind, parse } from 'graphql';
import { readJson, type Exchange } from './http.ts';

const longest = 5_000;

/** Every request since the last reset, as tests read it. */
export class RequestRecord {
  #requests: (Omit<Exchange, 'response'> & { time: string; operation?: Operation })[] = [];

  clear() {
    this.#requests = [];
  }

  add({ response: _response, ...request }: Exchange) {
    const operation = request.url.pathname === '/graphql' ? readOperation(request) : undefined;
    this.#requests.push({ time: new Date().toISOString(), operation, ...request });
    // Drops the oldest, so that no more than 5000 are kept.
    if (this.#requests.length > longest) this.#requests.shift();
  }

  list() {
    return this.#requests.map(({ time, method, url, headers, body, operation, notes }) => ({
      time,
      method,
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers,
      ...(operation ?? { body: readable(body.toString('utf8')) }),
      answered: notes.answered && {
        status: notes.answered.status,
        body: readable(notes.answered.text),
      },
    }));
  }
}

type Operation = { rootFields: string[]; variables: unknown };

function readOperation(request: Pick<Exchange, 'body'>): Operation | undefined {
  // A query that is missing or doesn't parse gives undefined, and list then shows the body
  // instead.
  const { query, variables } = readJson(request) ?? {};
  try {
    // Takes the names of the fields, not their aliases: { mine: vehicles { id } leases { id } }
    // gives vehicles and leases. Fragments at the root are left out.
    const rootFields = parse(String(query)).definitions.flatMap((definition) =>
      definition.kind === Kind.OPERATION_DEFINITION
        ? definition.selectionSet.selections.flatMap((selection) =>
            selection.kind === Kind.FIELD ? selection.name.value : [],
          )
        : [],
    );
    return { rootFields, variables };
  } catch {
    return undefined;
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
