import { readFileSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { setImmediate as nextTurn } from 'node:timers/promises';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Exchange } from '@urql/core';
import { root } from '../step.ts';

process.env.NODE_ENV = 'production';

// The app's modules are named as the bundler finds them.
registerHooks({
  resolve(name, context, next) {
    // It needs a phone, and no stage reports what goes well.
    if (name === '@/shared/monitoring/datadog') {
      return { url: 'data:text/javascript,export const Datadog = {};', shortCircuit: true };
    }
    const isOurs = name.startsWith('@/') || context.parentURL?.includes('/src/');
    const path = name.startsWith('@/') ? pathToFileURL(`${root}src/${name.slice(2)}`).href : name;
    const hasEnding = /\.(ts|json|mjs|js)$/.test(path);
    return next(isOurs && /^(file:|\.)/.test(path) && !hasEnding ? `${path}.ts` : path, context);
  },
  load(url, context, next) {
    if (!url.endsWith('.json')) return next(url, context);
    const source = `export default ${readFileSync(fileURLToPath(url), 'utf8')}`;
    return { format: 'module', source, shortCircuit: true };
  },
});

const { Client, gql } = await import('@urql/core');
const { cacheExchange } = await import('@urql/exchange-graphcache');
const { filter, fromPromise, map, mergeMap, pipe } = await import('wonka');
const { createDataExchanges } = await import('../../src/shared/api/data-exchanges.ts');

const rows = 1_000;
const residencies = gql`
  query {
    residencies {
      __typename
      ... on Residencies {
        residencies {
          id
          status
          onboardingStatus
          tenantUuid
          unitAddress {
            ... on Address {
              address1
              city
              state
              postalCode
            }
          }
        }
      }
    }
  }
`;
const answer = JSON.stringify({
  residencies: {
    __typename: 'Residencies',
    residencies: Array.from({ length: rows }, (_, row) => ({
      __typename: 'Residency',
      id: `residency-${row}`,
      status: 'Current',
      onboardingStatus: 'Complete',
      tenantUuid: `tenant-${row}`,
      unitAddress: {
        __typename: 'Address',
        address1: `${row} NE Alder Street`,
        city: 'Portland',
        state: 'OR',
        postalCode: '97212',
      },
    })),
  },
});

/** Milliseconds from the server's answer to the screen's data, and from asking again to the cached data. */
async function measure(exchanges: Exchange[]) {
  const data = JSON.parse(answer);
  let start = 0;
  const network: Exchange = () => (operations$) =>
    pipe(
      operations$,
      filter(({ kind }) => kind === 'query'),
      mergeMap((operation) => fromPromise(nextTurn().then(() => operation))),
      map((operation) => {
        start = performance.now();
        return { operation, data, stale: false, hasNext: false };
      }),
    );
  const client = new Client({ url: 'http://localhost', exchanges: [...exchanges, network] });
  const check = (result: { data?: typeof data } | null) => {
    if (result?.data?.residencies.residencies.length !== rows) throw new Error('Rows are missing.');
    return performance.now() - start;
  };
  const written = check(await client.query(residencies, {}).toPromise());
  start = performance.now();
  return written + check(client.readQuery(residencies, {}));
}

const median = (values: number[]) => values.sort((one, other) => one - other)[values.length >> 1]!;

const plain: number[] = [];
const own: number[] = [];
for (let run = 0; run < 60; run++) {
  const times = [await measure([cacheExchange({})]), await measure(createDataExchanges())];
  // The first runs only warm the engine up.
  if (run < 20) continue;
  plain.push(times[0]!);
  own.push(times[1]!);
}

const print = (name: string, value: number, unit: string, goal?: number) =>
  console.log(JSON.stringify({ name, value, unit, goal, isTime: true }));
print('1,000 rows written to the cache and read', median(own), 'ms');
print('the same, as a ratio to the plain library', median(own) / median(plain), '×', 1.1);
