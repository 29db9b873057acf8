import { Client, fetchExchange, gql, type Exchange } from '@urql/core';
import { pipe, subscribe } from 'wonka';
import { sendExchange } from './send-exchange';

const query = gql`
  query Tower($id: ID!) {
    tower(id: $id) {
      height
    }
  }
`;
const settings = {
  url: 'https://api.test/graphql',
  preferGetMethod: false,
  fetchOptions: { headers: { Authorization: 'Bearer one' } },
} as const;
const json = { 'Content-Type': 'application/json' };
const page = { 'Content-Type': 'text/html' };
const data = { tower: { __typename: 'Tower', height: 81 } };

/** What one exchange sends, and what it makes of the answer. */
async function ask(exchange: Exchange, answer: () => Response) {
  const fetch = jest.fn(async (_url: unknown, _request?: RequestInit) => answer());
  const client = new Client({ ...settings, fetch, exchanges: [exchange] });
  const { operation: _, error, ...result } = await client.query(query, { id: '7' }).toPromise();
  const [url, { method, body, headers } = {}] = fetch.mock.calls[0]!;
  const sent = new Headers(headers);
  return {
    request: {
      ...{ url, method, body: JSON.parse(String(body)) },
      headers: [sent.get('authorization'), sent.get('content-type')],
    },
    result,
    error: error && { ...error, text: String(error), status: error.response?.status },
  };
}

test.each<[string, () => Response]>([
  ['data', () => new Response(JSON.stringify({ data }), { headers: json })],
  [
    'data with an error',
    () =>
      new Response(
        JSON.stringify({ data, errors: [{ message: 'Half', extensions: { code: 'FORBIDDEN' } }] }),
        { headers: json },
      ),
  ],
  ['no data at all', () => new Response('{}', { headers: json })],
  ['half a text', () => new Response('{"data":', { headers: json })],
  ["a firewall's page", () => new Response('<h1>Sign in</h1>', { headers: page })],
  [
    'a broken server',
    () => new Response('<h1>Bad</h1>', { status: 502, statusText: 'Bad Gateway', headers: page }),
  ],
  [
    'no network',
    () => {
      throw new TypeError('Network request failed');
    },
  ],
])("asks and reads %s as the library's exchange does", async (_name, answer) => {
  expect(await ask(sendExchange, answer)).toEqual(await ask(fetchExchange, answer));
});

test('a question that nobody waits for any more is given up, others go on', async () => {
  const signals: AbortSignal[] = [];
  const answers: ((answer: Response) => void)[] = [];
  const client = new Client({
    ...settings,
    fetch: (_url, request) => {
      signals.push(request!.signal!);
      return new Promise((resolve) => answers.push(resolve));
    },
    exchanges: [sendExchange],
  });
  const onAnswer = jest.fn();
  const [first] = ['1', '2'].map((id) => pipe(client.query(query, { id }), subscribe(onAnswer)));
  first!.unsubscribe();
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, false]);
  for (const answer of answers) answer(new Response(JSON.stringify({ data }), { headers: json }));
  await new Promise((resolve) => setTimeout(resolve));
  expect(onAnswer).toHaveBeenCalledTimes(1);
  expect(onAnswer.mock.calls[0][0]).toMatchObject({ data, operation: { variables: { id: '2' } } });
  expect(signals[1]!.aborted).toBe(false);
});
