import { spawn } from 'node:child_process';
import { createHash, randomUUID } from 'node:crypto';
import { request as httpRequest } from 'node:http';
import type { PreparedAnswer } from '../answers.ts';
import type { RecordedRequest } from '../request-record.ts';
import type { ResidentName } from '../seed/resident-names.ts';
import type { ResidentState } from '../seed/residents.ts';

export type TestSandbox = Awaited<ReturnType<typeof startTestSandbox>>;

/** A change of the state: what is null goes away, everything not named stays. */
export type Patch<T> = T extends (infer _Item)[]
  ? T
  : T extends object
    ? { [Key in keyof T]?: Patch<T[Key]> | null }
    : T;

export type Tokens = { accessToken: string; refreshToken: string; idToken: string };

/** Starts stand-in servers for one test file or journey alone, on a free port. */
export async function startTestSandbox() {
  const { url, stop } = await startServers();

  const control = async (method: string, path: string, body?: unknown) => {
    const answer = await ask(
      method,
      url + path,
      body === undefined ? undefined : JSON.stringify(body),
    );
    if (answer.status >= 400) throw new Error(`${method} ${path}: ${answer.text}`);
    return answer.text;
  };

  const requests = async () =>
    JSON.parse(await control('GET', '/sandbox/requests')) as RecordedRequest[];
  const requestsFor = async (rootField: string) =>
    (await requests()).flatMap((request) =>
      'rootFields' in request && request.rootFields?.includes(rootField) ? request : [],
    );

  return {
    url,
    stop,
    reset: () => control('POST', '/sandbox/reset'),
    patchState: async (resident: ResidentName, patch: Patch<ResidentState>) =>
      JSON.parse(await control('PATCH', '/sandbox/state', { resident, patch })) as ResidentState,
    answer: (prepared: PreparedAnswer) => control('POST', '/sandbox/answers', prepared),
    /** All requests since the last reset, in their order. */
    requests,
    /** Those that have asked the API for this root field. */
    requestsFor,
    timesAsked: async (rootField: string) => (await requestsFor(rootField)).length,
    /** What was sent to this root field as its input. */
    inputsOf: async <Input = Record<string, unknown>>(rootField: string) =>
      (await requestsFor(rootField)).map(({ variables }) => (variables as { input: Input }).input),
    signIn: (resident: ResidentName) => signIn(url, resident),
  };
}

/** When all tests run, one process has the servers of each; a test that is run by itself starts its own. */
const startServers = () =>
  process.env.HEARTHLANE_SANDBOXES
    ? askForServers(process.env.HEARTHLANE_SANDBOXES)
    : startServersAlone();

async function askForServers(sandboxes: string) {
  const { text: url } = await ask('POST', sandboxes);
  const stop = async () => void (await ask('DELETE', `${sandboxes}/${encodeURIComponent(url)}`));
  return { url, stop };
}

async function startServersAlone() {
  const servers = spawn(
    'node_modules/node/bin/node',
    ['--no-warnings', 'sandbox/main.ts', '--port', '0', '--end-with-input'],
    { stdio: ['pipe', 'pipe', 'inherit'] },
  );
  const url = await new Promise<string>((resolve, reject) => {
    let output = '';
    servers.on('error', reject);
    servers.on('exit', (code) => reject(new Error(`The stand-in servers ended with ${code}.`)));
    servers.stdout.on('data', (chunk) => {
      output += chunk;
      const address = /http:\/\/\S+/.exec(output)?.[0];
      if (address) resolve(address);
    });
  });
  // A forgotten stop() doesn't keep the test's process alive.
  servers.unref();
  for (const stream of [servers.stdin, servers.stdout]) {
    if ('unref' in stream && typeof stream.unref === 'function') stream.unref();
  }
  const stop = async () => void servers.kill();
  return { url, stop };
}

/** Signs in as the app does: authorization page, code, tokens. */
async function signIn(url: string, resident: ResidentName): Promise<Tokens> {
  const verifier = randomUUID() + randomUUID();
  const redirectUri = 'hearthlane://sign-in';
  const authorization = new URLSearchParams({
    client_id: 'hearthlane-client',
    redirect_uri: redirectUri,
    response_type: 'code',
    scope: 'openid profile phone email hearthlane-info offline_access',
    prompt: 'login',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });
  const form = (fields: Record<string, string>) => new URLSearchParams(fields).toString();
  const chosen = await ask(
    'POST',
    `${url}/identity/authorize?${authorization}`,
    form({ resident }),
  );
  const code = new URL(chosen.location ?? '').searchParams.get('code') ?? '';
  const answer = await ask(
    'POST',
    `${url}/identity/token`,
    form({
      code,
      redirect_uri: redirectUri,
      code_verifier: verifier,
      grant_type: 'authorization_code',
      client_id: 'hearthlane-client',
    }),
  );
  const tokens = JSON.parse(answer.text);
  return {
    accessToken: tokens.access_token,
    refreshToken: tokens.refresh_token,
    idToken: tokens.id_token,
  };
}

/** Not fetch: the tests of the app put their own in its place. Also fails when an answer breaks off. */
export const ask = (
  method: string,
  url: string | URL,
  body?: string | Buffer,
  headers: Record<string, string> = {},
) =>
  new Promise<{ status: number; location?: string; type?: string; text: string }>(
    (resolve, reject) => {
      httpRequest(url, { method, headers }, (answer) => {
        const { location, 'content-type': type } = answer.headers;
        let text = '';
        answer.setEncoding('utf8');
        answer.on('data', (chunk) => (text += chunk));
        answer.on('error', reject);
        answer.on('end', () => resolve({ status: answer.statusCode ?? 0, location, type, text }));
      })
        .on('error', reject)
        .end(body);
    },
  );
