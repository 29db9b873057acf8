/*
 * Drives a running sandbox over HTTP to check sign-in, the control interface, messages and file
 * uploads. One server and one access token are shared; the reset before each test lets a test
 * patch the state, prepare answers or send messages without regard to the next. `query` posts to
 * GraphQL through `ask`, which also reaches the other addresses. Some tests depend on the order of
 * their requests, as prepared answers are used up one by one.
 */
import { createHash, randomUUID } from 'node:crypto';
import { ask as request, startTestSandbox, type TestSandbox } from './testing/sandbox-client';

let sandbox: TestSandbox;
/**
 * Obtained once, so it has to outlive every reset.
 */
let accessToken: string;

beforeAll(async () => {
  sandbox = await startTestSandbox();
  ({ accessToken } = await sandbox.signIn('Living in'));
});
// Exact results below, such as six recorded requests or 60 messages, hold only if nothing is left
// from the test before.
beforeEach(() => sandbox.reset());
afterAll(() => sandbox.stop());

/**
 * An absolute address, such as an upload url from an answer, is used as it is; a path is resolved
 * against the sandbox's own url.
 */
const ask = async (
  method: string,
  address: string,
  body?: string | Buffer,
  headers?: Record<string, string>,
) => {
  const { text, type, ...answer } = await request(
    method,
    new URL(address, sandbox.url),
    body,
    headers,
  );
  // Only a body declared as exactly `application/json` is parsed, so a bare 503 comes out as an
  // empty text.
  return { ...answer, body: type === 'application/json' ? JSON.parse(text) : text };
};

const form = (fields: Record<string, string>) => new URLSearchParams(fields).toString();

/**
 * Gives the body alone: GraphQL errors and HTTP failures come back as values, while a broken
 * connection rejects. `units` needs the second header.
 */
const query = (document: string, variables: object = {}, token = accessToken) =>
  ask('POST', '/graphql', JSON.stringify({ query: document, variables }), {
    Authorization: `Bearer ${token}`,
    'X-Bypass-User-Lookup': 'true',
  }).then(({ body }) => body);

const residencyId = 'residency-living-in';

describe('identity service', () => {
  const client_id = 'hearthlane-client';
  const redirect_uri = 'http://localhost:8081/sign-in';
  const verifier = 'a-verifier-that-only-the-app-knows';
  // Only the hash of the verifier goes out with the sign-in; the verifier itself follows with the
  // code.
  const authorization = {
    client_id,
    redirect_uri,
    response_type: 'code',
    scope: 'openid profile phone email hearthlane-info offline_access',
    prompt: 'login',
    state: 'kept',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  };
  const exchange = async (fields: Record<string, string>) => {
    const { body } = await ask('GET', '/.well-known/openid-configuration');
    return ask('POST', body.token_endpoint, form({ client_id, ...fields }));
  };
  const refresh = (refresh_token: string) =>
    exchange({ grant_type: 'refresh_token', refresh_token });

  // Picks a resident on the sign-in page and reads a fresh code from the address it redirects to.
  // Without a redirect the location is blank, `new URL` throws, and the test fails here.
  async function authorize() {
    const { body } = await ask('GET', '/.well-known/openid-configuration');
    const page = `${body.authorization_endpoint}?${form(authorization)}`;
    const { location = '' } = await ask('POST', page, form({ resident: 'Moving in' }));
    const answer = new URL(location);
    expect([answer.origin + answer.pathname, answer.searchParams.get('state')]).toEqual([
      redirect_uri,
      'kept',
    ]);
    return answer.searchParams.get('code') ?? '';
  }

  it('gives tokens for a code and its verifier, once', async () => {
    const grant = {
      grant_type: 'authorization_code',
      redirect_uri,
      code: await authorize(),
      code_verifier: verifier,
    };
    const { body: tokens } = await exchange(grant);
    const { body: claims } = await ask('GET', '/identity/user-info', undefined, {
      Authorization: `Bearer ${tokens.access_token}`,
    });
    expect(claims).toMatchObject({ given_name: 'Maya', email: 'maya.okafor@example.com' });
    expect((await exchange(grant)).status).toBe(400);
    // A fresh code, so that the refusal comes from the wrong verifier and not from a code already
    // used.
    expect(
      (await exchange({ ...grant, code: await authorize(), code_verifier: 'guessed' })).status,
    ).toBe(400);
  });

  it('refuses a refresh token whose successor was used, and everything once the session has ended', async () => {
    const first = await sandbox.signIn('Living in');
    // This answer is dropped, as if it had been lost on the way. The first token still works on
    // the next line, since its successor was never used.
    await refresh(first.refreshToken);
    const { body: second } = await refresh(first.refreshToken);
    const { body: third } = await refresh(second.refresh_token);
    // `second` has now been used, which ends the first token.
    expect((await refresh(first.refreshToken)).status).toBe(400);

    const ended = form({ client_id, refresh_token: third.refresh_token });
    expect((await ask('POST', '/identity/end-session', ended)).status).toBe(204);
    expect((await refresh(third.refresh_token)).status).toBe(400);
    // The access token stops working as well, with a code of its own rather than the one for
    // expiry.
    const { errors } = await query('{ units { __typename } }', {}, third.access_token);
    expect(errors[0].extensions.code).toBe('SESSION_REVOKED');
  });

  it('never sends a code to an address that is not the app’s', async () => {
    // The second address begins like the app's host, so comparing only beginnings would let it
    // through.
    for (const address of [
      'https://elsewhere.example/sign-in',
      'http://localhost.example/sign-in',
    ]) {
      const page = `/identity/authorize?${form({ ...authorization, redirect_uri: address })}`;
      const answer = await ask('POST', page, form({ resident: 'Moving in' }));
      expect(answer).toMatchObject({ status: 400, location: undefined });
    }
  });

  it('lets access tokens expire as told', async () => {
    // Below zero, the token has already expired when it is issued, and the test needn't wait. The
    // shared token was issued before the patch, so a new sign-in is needed.
    await sandbox.patchState('Living in', { accessTokenSeconds: -1 });
    const { accessToken: stale } = await sandbox.signIn('Living in');
    const { errors } = await query('{ units { __typename } }', {}, stale);
    expect(errors[0].extensions.code).toBe('FORBIDDEN');
  });
});

describe('control interface', () => {
  const flags = `query Flags($residencyId: ID!) {
    features(residencyId: $residencyId) {
      __typename ... on Features { features { id enabled } } ... on Problem { message } } }`;
  const askFlags = () => query(flags, { residencyId });

  it('merges a patch into what a resident has', async () => {
    // False overwrites, null removes, and `renewals`, which isn't mentioned, stays on.
    await sandbox.patchState('Living in', { features: { wallet: false, documents: null } });
    const { features } = (await askFlags()).data.features;
    expect(features).toContainEqual({ id: 'wallet', enabled: false });
    expect(features).toContainEqual({ id: 'renewals', enabled: true });
    expect(features).not.toContainEqual(expect.objectContaining({ id: 'documents' }));
  });

  it('goes on with an empty table where a patch takes one away', async () => {
    await sandbox.patchState('Living in', { units: null });
    const { data } = await query('{ units { ... on Units { units { id } } } }');
    expect(data.units.units).toEqual([]);
  });

  it('gives prepared answers as often as told, then the real one', async () => {
    // Each prepared answer serves one request, in the order in which they were prepared; the sixth
    // request gets the real one.
    const times = 1;
    const prepare = (answer: Parameters<TestSandbox['answer']>[0]['answer']) =>
      sandbox.answer({ field: 'features', answer, times });
    await prepare({ problem: 'GenericProblem', message: 'Not today' });
    await prepare({ error: 'RESIDENCY_ACCESS_REMOVED' });
    await prepare({ data: { features: [] } });
    await prepare({ status: 503 });
    await prepare({ none: 'before' });

    const problem = { __typename: 'GenericProblem', message: 'Not today' };
    expect((await askFlags()).data.features).toEqual(problem);
    expect((await askFlags()).errors[0].extensions.code).toBe('RESIDENCY_ACCESS_REMOVED');
    expect((await askFlags()).data.features).toEqual({ __typename: 'Features', features: [] });
    // The 503 has no body, and the request after it is cut off without an answer.
    expect(await askFlags()).toBe('');
    await expect(askFlags()).rejects.toThrow('aborted');
    expect((await askFlags()).data.features.features.length).toBeGreaterThan(0);

    const requests = await sandbox.requests();
    // A problem and a GraphQL error both travel with status 200. A request that was cut off is
    // recorded too, as `none`.
    expect(requests.map(({ answered }) => answered?.status)).toEqual([
      200,
      200,
      200,
      503,
      'none',
      200,
    ]);
    expect(requests[0]).toMatchObject({
      path: '/graphql',
      rootFields: ['features'],
      variables: { residencyId },
      answered: { body: { data: { features: problem } } },
    });
  });

  it('answers for any path, and late', async () => {
    const update = { update: 'soft', alert: { title: 'A new version is here' } };
    await sandbox.answer({ field: '/version_check', answer: { data: update }, delay: 80 });
    const start = Date.now();
    expect((await ask('POST', '/version_check', '{}')).body).toEqual(update);
    // 5 ms less than the delay leaves room for rounding in timers.
    expect(Date.now() - start).toBeGreaterThanOrEqual(75);
  });

  it('answers for a field below a root field', async () => {
    const problem = { __typename: 'ServiceUnavailableProblem', message: 'Back soon' };
    const answer = { problem: problem.__typename, message: problem.message };
    // The dotted path replaces just one field: the id next to it is still the real one.
    await sandbox.answer({ field: 'residencies.residencies.companySetting', answer });
    const { data } = await query(`{ residencies { ... on Residencies { residencies {
      id companySetting { __typename ... on Problem { message } } } } } }`);
    expect(data.residencies.residencies).toEqual([{ id: residencyId, companySetting: problem }]);
  });

  it('says late what was true when it was asked', async () => {
    // Without an `answer`, the real one is merely held back.
    await sandbox.answer({ field: 'features', delay: 150, times: 1 });
    const late = askFlags();
    // Waits until the first request is recorded; otherwise the next one might arrive first and
    // take the only delay.
    while ((await sandbox.requests()).length === 0);
    await askFlags();
    await sandbox.patchState('Living in', { features: { wallet: false } });
    const enabled = (answer: Awaited<ReturnType<typeof askFlags>>) =>
      answer.data.features.features.find(({ id }: { id: string }) => id === 'wallet').enabled;
    // Asked after the patch, the flag is off; the late answer still tells the state from before
    // it.
    expect([enabled(await askFlags()), enabled(await late)]).toEqual([false, true]);
  });

  it('records what an operation asked for, whatever it was answered', async () => {
    await sandbox.answer({ field: '/graphql', answer: { status: 502 } });
    await askFlags();
    const [request] = await sandbox.requests();
    const answered = { status: 502, body: '' };
    expect(request).toMatchObject({
      rootFields: ['features'],
      variables: { residencyId },
      answered,
    });
  });
});

describe('messages', () => {
  const send = `mutation Send($input: InboxSendMessageInput!) {
    inboxSendMessage(input: $input) {
      __typename ... on InboxMessageWrapper { message {
        __typename id createdAt ... on InboxAttachmentMessage { attachments { url } } } } } }`;
  const read = `query Read($residencyId: ID!, $conversationId: ID!, $last: Int, $before: String) {
    inboxMessages(residencyId: $residencyId, conversationId: $conversationId) {
      ... on InboxMessages { streaming messages(last: $last, before: $before) {
        nodes { id } pageInfo { hasPreviousPage startCursor } } } } }`;
  const conversationId = 'conversation-living-in-2';

  it('stores a message once, also when its answer was lost and it is sent again', async () => {
    const id = randomUUID();
    const input = { id, conversationId, residencyId, message: { textMessage: { text: 'Hello' } } };
    await sandbox.answer({ field: 'inboxSendMessage', answer: { none: 'after' }, times: 1 });
    // The sender can't tell whether the message arrived, so it sends the same id again. Equal
    // answers to both repeats, `createdAt` included, show that the last one made nothing new.
    await expect(query(send, { input })).rejects.toThrow('aborted');
    const again = await query(send, { input });
    expect(await query(send, { input })).toEqual(again);
    const { data } = await query(read, { residencyId, conversationId, last: 5 });
    const ids = data.inboxMessages.messages.nodes.map((node: { id: string }) => node.id);
    expect(ids.filter((known: string) => known === id)).toHaveLength(1);
  });

  it('has the concierge answer after a moment', async () => {
    await sandbox.patchState('Living in', { replySeconds: 1 });
    const message = { textMessage: { text: 'The faucet drips again' } };
    const id = randomUUID();
    await query(send, { input: { id, conversationId, residencyId, message } });
    const variables = { residencyId, conversationId, last: 1 };
    const look = async () => (await query(read, variables)).data.inboxMessages;
    let seen = await look();
    // This look has to come within the one second before the reply.
    expect(seen).toMatchObject({ streaming: true, messages: { nodes: [{ id }] } });
    // The loop has no limit of its own: if the reply never came, the test's timeout would end it.
    while (seen.streaming) seen = await look();
    expect(seen.messages.nodes[0].id).not.toBe(id);
  });

  it('pages backwards through all 60 messages without a gap', async () => {
    const seen = new Set<string>();
    // While undefined it drops out of the JSON, so the first page is the newest.
    let before: string | undefined;
    do {
      const { data } = await query(read, { residencyId, conversationId, last: 15, before });
      const { nodes, pageInfo } = data.inboxMessages.messages;
      for (const node of nodes) seen.add(node.id);
      before = pageInfo.hasPreviousPage ? pageInfo.startCursor : undefined;
    } while (before);
    // At 15 a page this takes four rounds. The set counts each id once, so 60 means that none was
    // skipped.
    expect(seen.size).toBe(60);
  });

  it('takes a picture to the storage and shows it in the message', async () => {
    const picture = Buffer.from('bytes of a picture');
    const checksum = createHash('md5').update(picture).digest('base64');
    const file = {
      checksum,
      contentType: 'image/png',
      fileName: 'a.png',
      fileSize: picture.length,
    };
    const { data } = await query(
      `mutation Reserve($input: CreateFileUploadsInput!) { createFileUploads(input: $input) {
        ... on InboxFileUploads { fileUploads { attachmentId upload { url headers } } } } }`,
      { input: { residencyId, attachments: [file] } },
    );
    const [{ attachmentId, upload }] = data.createFileUploads.fileUploads;
    const message = { attachmentMessage: { attachmentIds: [attachmentId] } };
    // A new id for each call, so that the second send isn't taken for a repeat of the first.
    const input = () => ({ id: randomUUID(), conversationId, residencyId, message });

    const early = await query(send, { input: input() });
    expect(early.data.inboxSendMessage.__typename).toBe('GenericProblem');
    // These bytes match neither the size nor the checksum that were announced. The refusal leaves
    // the url usable for the right ones.
    expect((await ask('PUT', upload.url, 'other bytes', upload.headers)).status).toBe(400);
    expect((await ask('PUT', upload.url, picture, upload.headers)).status).toBe(200);
    const sent = await query(send, { input: input() });
    const { url } = sent.data.inboxSendMessage.message.attachments[0];
    expect((await ask('GET', url)).body).toBe(picture.toString());
  });
});

it('takes a batch of files through the storage’s form', async () => {
  // One file is uploaded, one is too large to be accepted, and one is reserved but never sent.
  const files = [
    { clientGeneratedUuid: 'good', contentType: 'application/pdf', fileName: 'p.pdf', fileSize: 4 },
    {
      clientGeneratedUuid: 'huge',
      contentType: 'image/png',
      fileName: 'p.png',
      fileSize: 99_999_999,
    },
    { clientGeneratedUuid: 'idle', contentType: 'image/png', fileName: 'q.png', fileSize: 4 },
  ];
  const create = () =>
    query(
      `mutation Create($input: CreateFileUploadBatchInput!) { createFileUploadBatch(input: $input) {
        ... on FileUploadBatch { fileUploads { uploadFields {
          ... on FileUploadFields { uploadUrl formData } ... on FileUploadFieldsProblem { errorCodes } } } } } }`,
      { input: { residencyId, files } },
    );
  const { data } = await create();
  const [good, huge] = data.createFileUploadBatch.fileUploads;
  expect(huge.uploadFields.errorCodes).toEqual(['701']);

  // `formData` is JSON text. Its fields go into the form unchanged and ahead of the file.
  const fields = Object.entries(JSON.parse(good.uploadFields.formData));
  // Each part opens with the boundary named in the header, and the form closes with the boundary
  // and two more dashes. `%PDF` is the four bytes announced.
  const parts = [
    ...fields.map(([name, value]) => `name="${name}"\r\n\r\n${value}`),
    'name="file"; filename="p.pdf"\r\nContent-Type: application/pdf\r\n\r\n%PDF',
  ].map((part) => `--part\r\nContent-Disposition: form-data; ${part}\r\n`);
  const stored = await ask('POST', good.uploadFields.uploadUrl, `${parts.join('')}--part--\r\n`, {
    'Content-Type': 'multipart/form-data; boundary=part',
  });
  expect(stored.status).toBe(204);
  // The phone may never have heard the first answer.
  await create();

  const completed = await query(
    `mutation Complete($input: CompleteFileUploadBatchInput!) { completeFileUploadBatch(input: $input) {
      ... on FileUploadComplete { clientGeneratedUuids } } }`,
    { input: { residencyId, clientGeneratedUuids: ['good', 'idle'] } },
  );
  // The repeated request has not undone the upload, and `idle` is left out without failing the
  // batch.
  expect(completed.data.completeFileUploadBatch.clientGeneratedUuids).toEqual(['good']);
});
