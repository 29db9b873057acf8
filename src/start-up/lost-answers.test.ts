import { writeMessage } from '@/features/messages/conversation/outgoing-message';
import type { PolicySource } from '@/features/renters-insurance/coverage/policy';
import { AuthError } from '@/shared/errors/errors';
import { carry, lookAfter, post } from '@/shared/outbox/outbox';
import {
  allParcels,
  change,
  mayHaveArrived,
  outboxStore,
  type Parcel,
} from '@/shared/outbox/parcels';
import type { SendingName } from '@/shared/outbox/sending-names';
import type { Api, Sending } from '@/shared/outbox/sending';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { PreparedAnswer } from '../../sandbox/answers';
import { writeInsured } from '../../sandbox/resident-api/renters-insurance-quotes';
import type { ResidentState } from '../../sandbox/seed/residents';
import type { Patch } from '../../sandbox/testing/sandbox-client';
import { testSandbox } from '../../sandbox/testing/test-sandbox';
import { sendings } from './sendings';

/** The server may take this long for a record, in ms. */
let mockAtOnceMs = 0;
jest.mock('@/shared/outbox/sending', () => ({
  ...jest.requireActual('@/shared/outbox/sending'),
  get AT_ONCE_MS() {
    return mockAtOnceMs;
  },
}));

let mockHasNetwork = true;
jest.mock('@/shared/platform/connection', () => ({
  ...jest.requireActual('@/shared/platform/connection'),
  hasNetwork: async () => mockHasNetwork,
}));

const living = 'residency-living-in';
const moving = 'residency-moving-in';
const next = 'residency-every-kind-next';

type Sendings = typeof sendings;
type ContentOf<One> =
  One extends Sending<infer Content, infer _Result, infer _Note> ? Content : never;

type Case<Content = never> = {
  resident: Resident;
  content: (state: ResidentState) => Content;
  /** The field that sends it. */
  field: string;
  /** How often the server has it. All kinds are sent at once, so each counts only its own. */
  count: (state: ResidentState) => number;
  /** What has to be there already. */
  before?: Patch<ResidentState>;
};

const ofLiving = { resident: 'Living in' } as const;
const ofMoving = { resident: 'Moving in' } as const;
const homes = { 'Living in': living, 'Moving in': moving, 'Every kind of home': next } as const;
type Resident = keyof typeof homes;
const residents = Object.keys(homes) as Resident[];
const policiesOf =
  (source: string) =>
  ({ insurances }: ResidentState) =>
    Object.values(insurances[moving]?.policies ?? {}).filter((policy) => policy.source === source)
      .length;
const account = (id: string, source: PolicySource) => ({
  insurerAccounts: { [id]: { residencyId: moving, source } },
});

const insuredHome = {
  address1: '2418 NE Alder Street',
  address2: '',
  city: 'Portland',
  state: 'OR',
  postalCode: '97212',
  verified: true,
};
const insured = { coverageList: [], effectiveDate: '2027-03-01' };

const cases: { [Name in SendingName]: Case<ContentOf<ReturnType<Sendings[Name]>>> } = {
  'cancel-scheduled-payment': {
    ...ofLiving,
    content: () => ({ id: 'payment-parking', residencyId: living }),
    field: 'cancelScheduledPayment',
    count: ({ books }) => (books[living]?.scheduledPayments?.['payment-parking'] ? 0 : 1),
  },
  'delete-autopayment': {
    ...ofLiving,
    content: () => ({ id: 'autopay-rent', residencyId: living }),
    field: 'deleteAutoPayment',
    count: ({ books }) => (books[living]?.autoPayments?.['autopay-rent'] ? 0 : 1),
  },
  'remove-payment-method': {
    ...ofLiving,
    content: () => ({ id: 'method-card', residencyId: living }),
    field: 'updatePaymentMethod',
    count: ({ paymentMethods }) =>
      JSON.stringify(paymentMethods['method-card']).includes('"oneTimeUse":true') ? 1 : 0,
  },
  'mailing-address': {
    ...ofLiving,
    content: () => ({
      residencyId: living,
      values: {
        address1: '1 Elm',
        address2: '',
        city: 'Salem',
        state: 'OR',
        postalCode: '97301',
        country: 'US',
      },
    }),
    field: 'createOrUpdateMailingAddress',
    count: ({ residencies }) => (JSON.stringify(residencies[living]).includes('1 Elm') ? 1 : 0),
  },
  'phone-number': {
    ...ofLiving,
    content: () => ({ residencyId: living, values: { number: '503 555 0177' } }),
    field: 'createPhoneNumber',
    count: ({ residencies }) =>
      residencies[living]?.phoneNumber?.number === '503 555 0177' ? 1 : 0,
  },
  'emergency-contact': {
    ...ofLiving,
    content: () => ({
      residencyId: living,
      values: {
        name: 'Ada Reyes ',
        relationship: 'Sister',
        address: '',
        phoneNumber: '',
        email: '',
      },
    }),
    field: 'createOrUpdateEmergencyContact',
    count: ({ emergencyContacts }) => (emergencyContacts[living]?.name === 'Ada Reyes' ? 1 : 0),
  },
  vehicle: {
    ...ofLiving,
    content: () => ({
      residencyId: living,
      vehicleId: 'vehicle-wagon',
      permitNumber: '',
      values: { make: 'Norrwind', model: 'Gale', color: 'Red', licensePlate: '1', year: '' },
    }),
    field: 'updateVehicle',
    count: ({ vehicles }) => (vehicles[living]?.['vehicle-wagon']?.color === 'Red' ? 1 : 0),
  },
  'new-vehicle': {
    ...ofLiving,
    content: () => ({
      residencyId: living,
      values: { make: 'Norrwind', model: 'Gale', color: 'Blue', licensePlate: '1', year: '' },
    }),
    field: 'createVehicle',
    count: ({ vehicles }) =>
      Object.values(vehicles[living] ?? {}).filter(({ color }) => color === 'Blue').length,
  },
  'maintenance-request': {
    ...ofLiving,
    content: () => ({
      description: 'The tap drips',
      issueId: '',
      permissionToEnter: 'No',
      specialInstructions: null,
      schedulePreferences: [],
      tenantAvailability: 'Anytime',
      triageDetails: [],
      issuePredictions: [],
      flowId: 'flow',
    }),
    field: 'createMaintenanceRequest',
    count: ({ maintenanceRequests }) =>
      Object.values(maintenanceRequests).filter(
        ({ description }) => description === 'The tap drips',
      ).length,
  },
  'maintenance-cancellation': {
    ...ofLiving,
    content: () => ({ maintenanceRequestId: 'open', reason: 'It stopped' }),
    field: 'cancelMaintenanceRequest',
    count: ({ maintenanceRequests }) =>
      maintenanceRequests.open?.displayStatus === 'Cancelation Pending' ? 1 : 0,
    before: {
      maintenanceRequests: {
        open: {
          id: 'open',
          residencyId: living,
          referenceNumber: '3001',
          description: 'The fan rattles',
          createdAt: '2026-12-01T10:00:00Z',
          displayStatus: 'Received',
          activities: {},
          triageDetails: {},
          notifications: {},
          photos: [],
        },
      },
    },
  },
  message: {
    ...ofMoving,
    content: () => writeMessage('conversation-moving-in-1', 'Where do I park?', [])!,
    field: 'inboxSendMessage',
    count: ({ conversations }) =>
      Object.values(conversations['conversation-moving-in-1']?.messages ?? {}).filter(
        ({ text }) => text === 'Where do I park?',
      ).length,
  },
  'move-out-notice': {
    ...ofLiving,
    content: () => ({ moveOutReason: 'A new job', desiredMoveOutDate: '2031-03-01T12:00:00.000Z' }),
    field: 'submitMoveOutNotice',
    count: ({ moveOutNotices }) => (moveOutNotices[living] ? 1 : 0),
  },
  'onboarding-status': {
    ...ofMoving,
    content: () => 'InProgress' as const,
    field: 'updateResidencyOnboardingStatus',
    count: ({ residencies }) => (residencies[moving]?.onboardingStatus === 'InProgress' ? 1 : 0),
  },
  'onboarding-hand-over': {
    resident: 'Every kind of home',
    content: () => ({ onboardingStatus: 'Complete' as const, onboardingOnly: false }),
    field: 'updateResidencyOnboardingStatus',
    count: ({ residencies }) => (residencies[next]?.onboardingStatus === 'Complete' ? 1 : 0),
  },
  'concierge-consent': {
    ...ofMoving,
    content: () => ({}),
    field: 'createConciergeServiceConsent',
    count: ({ utilities }) => (utilities[moving]?.consent ? 1 : 0),
  },
  'concierge-call': {
    ...ofMoving,
    content: () => ({ uri: 'https://calls.example/1' }),
    field: 'scheduleConciergeCall',
    count: ({ utilities }) => (utilities[moving]?.call ? 1 : 0),
  },
  'concierge-call-acknowledgement': {
    resident: 'Every kind of home',
    content: () => ({ id: 'call' }),
    field: 'acknowledgeScheduledConciergeCall',
    count: ({ utilities }) => (utilities[next]?.call?.acknowledgedAt ? 1 : 0),
    before: { utilities: { [next]: { call: { id: 'call', uri: 'https://calls.example/1' } } } },
  },
  utility: {
    ...ofMoving,
    content: () => ({
      providerId: 'utility-moving-in-Gas',
      accountNumber: '77',
      serviceStartDate: '',
      file: undefined,
    }),
    field: 'submitResidentUtilityInfo',
    count: ({ utilities }) =>
      utilities[moving]?.providers['utility-moving-in-Gas']?.submission?.accountNumber === '77'
        ? 1
        : 0,
  },
  'canopy-connect': {
    ...ofMoving,
    content: () => ({ connectionId: 'canopy', latestPullId: 'pull' }),
    field: 'rentersInsuranceConfirmCanopyConnectConnection',
    count: policiesOf('CanopyConnect'),
    before: account('canopy', 'CanopyConnect'),
  },
  'measure-one': {
    ...ofMoving,
    content: () => ({ connectionId: 'measure' }),
    field: 'rentersInsuranceConfirmMeasureOneConnection',
    count: policiesOf('MeasureOne'),
    before: account('measure', 'MeasureOne'),
  },
  'tpi-upload': {
    ...ofMoving,
    content: () => ({
      directUploadFile: {
        clientGeneratedUuid: 'proof',
        contentType: 'application/pdf',
        fileName: 'proof.pdf',
        fileSize: 5,
        fileUri: 'file:///proof.pdf',
        file: new File(['proof'], 'proof.pdf'),
      },
      flowId: 'flow',
      uploadId: 'upload',
      startedAt: Date.now(),
    }),
    field: 'rentersInsuranceUploadTpiDirect',
    count: policiesOf('SmartScan'),
  },
  'renters-insurance-buy-flow': {
    ...ofMoving,
    content: () => ({
      policy: { effectiveDate: '2027-03-01', coverageList: [], paymentPlan: 'Monthly' },
      policyholder: {},
      property: {},
      schemaName: 'standard',
      stepName: 'coverage-date',
    }),
    field: 'rentersInsuranceUpsertBuyFlow',
    count: ({ buyFlows }) => (buyFlows[moving]?.stepName === 'coverage-date' ? 1 : 0),
  },
  'renters-insurance-bind': {
    ...ofMoving,
    content: () => ({
      order: {
        confirmationRoute: '/renters-insurance/buy/standard/confirmation' as const,
        effectiveDate: '2027-03-01',
        downPaymentAmount: '$12.00',
      },
      values: {
        policy: { ...insured, paymentPlan: 'Monthly' as const },
        policyholder: {
          firstName: 'Maya',
          lastName: 'Okafor',
          phoneNumber: '5035550142',
          emailAddress: 'maya@example.com',
          roommates: [],
          rentersInsuranceId: 'insured',
        },
        property: { address: insuredHome },
        isReturningProspect: false,
        schemaName: 'standard' as const,
        stepName: 'payment-information' as const,
      },
      toldOf: [],
      readCard: () => ({
        name: 'Maya Okafor',
        last4: '4242',
        exp: { month: '03', year: '2027' },
        token: 'card-token',
      }),
    }),
    field: 'rentersInsuranceBind',
    before: { priced: { [writeInsured(insuredHome, { ...insured, numberOfRoommates: 0 })]: true } },
    count: policiesOf('Wardella'),
  },
};

const sandbox = testSandbox();

type Kind = Case & { name: SendingName; sending: Sending<never, unknown, never>; scope: string };
const allKinds = Object.entries(cases).map(([name, one]): Kind => {
  const sending = sendings[name as SendingName]() as unknown as Kind['sending'];
  return { ...(one as Case), name: name as SendingName, sending, scope: '' };
});
/** Behind the server, others work on these. */
const slowKinds = allKinds.filter(({ sending }) => sending.takesAtMostMs !== undefined);

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

let lastId = 0;
const parcelsOf = ({ scope }: Kind) => allParcels().filter((parcel) => parcel.scope === scope);
const isSettled = ({ status }: Parcel) => status !== 'sending';
const isUnclear = (parcel: Parcel) => parcel.isInDoubt === true || isSettled(parcel);

/** Signs everybody in, until the server ends that. */
async function signIn() {
  let isOver = false;
  const apis = {} as Record<Resident, Api>;
  for (const resident of residents) {
    const { accessToken } = await sandbox.signIn(resident);
    const getAccessToken = jest.fn(async (_mode: 'proactive' | 'reactive') => {
      if (isOver) throw new AuthError('Not signed in');
      return accessToken;
    });
    const session = { getAccessToken, isTokenExpired: () => isOver };
    const { client } = await signedInClient(sandbox, resident, session);
    apis[resident] = { client, residencyId: homes[resident] };
  }
  return { apis, end: () => void (isOver = true) };
}

/** One day on which residents send something of each kind, all at once. */
async function begin(takesMs: number, sent = allKinds) {
  ResidentStorer.clear();
  await sandbox.reset();
  mockAtOnceMs = takesMs;
  for (const { sending } of slowKinds) sending.takesAtMostMs = takesMs;
  for (const { resident, before } of sent) if (before) await sandbox.patchState(resident, before);
  const readStates = async () => {
    const states = residents.map(async (name) => [name, await sandbox.patchState(name, {})]);
    return Object.fromEntries(await Promise.all(states)) as Record<Resident, ResidentState>;
  };
  const first = await readStates();
  const day = (lastId += 1);
  const kinds = sent.map((kind) => ({ ...kind, scope: `resident ${day}/${kind.name}/` }));
  let session = await signIn();
  const byName = (tell: (kind: Kind) => string) =>
    Object.fromEntries(kinds.map((kind) => [kind.name, tell(kind)]));

  const press = ({ resident, content, scope, sending }: Kind) => {
    const id = String((lastId += 1));
    const parcel = { id, scope, content: content(first[resident]), sender: '' };
    return post(sending, parcel, session.apis[resident]);
  };
  return {
    kinds,
    press,
    api: ({ resident }: Kind) => session.apis[resident],
    answer: async (answer: Omit<PreparedAnswer, 'field'>) => {
      for (const { field } of kinds) await sandbox.answer({ field, times: 1, ...answer });
    },
    pressAll: () => kinds.forEach(press),
    until: (isSo: (parcel: Parcel) => boolean) =>
      new Promise<void>((resolve) => {
        const check = () => kinds.flatMap(parcelsOf).every(isSo) && resolve();
        outboxStore().subscribe(check);
        check();
      }),
    endSession: () => session.end(),
    signInAgain: async () => {
      session.end();
      session = await signIn();
    },
    lookAfterAll: () =>
      Promise.all(
        kinds.map(({ sending, scope, resident }) =>
          lookAfter(sending, scope, session.apis[resident]),
        ),
      ),
    /** Of each kind: what its screen says, and how often the server has it. */
    read: async () => {
      const now = await readStates();
      return byName((kind) => {
        const [had, has] = [first, now].map((states) => kind.count(states[kind.resident]));
        return `${say(parcelsOf(kind))}, ${has! - had!}`;
      });
    },
    byName,
  };
}

/** What a screen says of them. */
function say(parcels: Parcel[]) {
  if (parcels.some(mayHaveArrived)) return 'perhaps';
  const { status = 'nothing', answer } = parcels.at(-1) ?? {};
  return (answer as { refusal?: Error })?.refusal ? 'failed' : status;
}

/** What is idempotent is sent again. */
const whenMissing = ({ sending: { isIdempotent, find } }: Kind) => {
  if (isIdempotent) return 'arrived, 1';
  return find ? 'failed, 0' : 'perhaps, 0';
};
const whenTaken = ({ sending: { isIdempotent, find } }: Kind) =>
  isIdempotent || find ? 'arrived, 1' : 'perhaps, 1';

test('what never reaches the server has failed, and says so', async () => {
  const { answer, pressAll, until, read, byName } = await begin(600);
  await answer({ answer: { none: 'before' } });
  pressAll();
  await until(isSettled);
  expect(await read()).toEqual(byName(whenMissing));
}, 20_000);

const errors = [{ status: 500 }, { status: 503 }, { error: 'INTERNAL_SERVER_ERROR' }] as const;

test.each(errors)(
  'after %o nothing has come of it',
  async (error) => {
    const { answer, pressAll, until, read, byName } = await begin(600);
    // Two kinds share a field: the second try of one must not take the error that is meant for the other.
    await answer({ answer: error, delay: 100 });
    pressAll();
    await until(isSettled);
    expect(await read()).toEqual(
      byName((kind) =>
        // The partners' confirmations take an error of the API for its last word.
        'error' in error && ['canopy-connect', 'measure-one'].includes(kind.name)
          ? 'failed, 0'
          : whenMissing(kind),
      ),
    );
  },
  20_000,
);

test.each(errors)(
  'after %o others go on working, and it is there',
  async (error) => {
    const { kinds, answer, press, pressAll, until, read, byName } = await begin(4_000, slowKinds);
    await answer({ answer: error, carriedOutAfter: 300 });
    pressAll();
    await until(isUnclear);
    expect(kinds.filter(({ sending }) => !sending.canWait).filter(press)).toEqual([]);
    await until(isSettled);
    expect(await read()).toEqual(byName(whenTaken));
  },
  20_000,
);

/** All are carried out, and then the network is gone before any answer comes. Returns the way to get it back. */
function loseNetworkAfter(fields: string[]) {
  const realFetch = globalThis.fetch;
  const left = [...fields];
  let underWay = fields.length;
  let areCarriedOut = () => {};
  const end = new Promise<void>((resolve) => (areCarriedOut = resolve));
  globalThis.fetch = async (address, init) => {
    if (!mockHasNetwork) throw new TypeError('Network request failed');
    const place = left.findIndex((name) => String(init?.body).includes(`${name}(`));
    const answer = realFetch(address, init);
    if (place < 0) return answer;
    left.splice(place, 1);
    await answer.catch(() => {});
    if ((underWay -= 1) === 0) areCarriedOut();
    await end;
    mockHasNetwork = false;
    throw new TypeError('Network request failed');
  };
  return () => {
    mockHasNetwork = true;
    globalThis.fetch = realFetch;
  };
}

test('pressing again without a network forgets nothing that has arrived', async () => {
  const day = await begin(6_000);
  const { kinds, press, pressAll, until, lookAfterAll, read, byName } = day;
  const findNetwork = loseNetworkAfter(kinds.map(({ field }) => field));
  pressAll();
  await until(isUnclear);
  for (const { id } of kinds.flatMap(parcelsOf)) change(id, { isOverAt: Date.now() });
  // What nobody may send twice is looked for until it is known.
  const isLookedFor = ({ sending }: Kind) => sending.find !== undefined && !sending.isUrgent;
  const lookedFor = kinds.filter(isLookedFor).map(({ scope }) => scope);
  await until((parcel) => isSettled(parcel) || lookedFor.includes(parcel.scope));
  for (const kind of kinds) {
    const { canWait, isOneOfMany } = kind.sending;
    // A message stays, and is sent again as it is.
    if (isOneOfMany) void carry(kind.sending, parcelsOf(kind)[0]!, day.api(kind));
    else if (!canWait) press(kind);
  }
  await until(isUnclear);
  findNetwork();
  await lookAfterAll();
  expect(await read()).toEqual(byName(whenTaken));
}, 20_000);

test('what the server finishes after the app’s end or the session’s is found', async () => {
  const { answer, pressAll, until, signInAgain, lookAfterAll, read, byName } = await begin(4_000);
  await answer({ answer: { none: 'long before' }, delay: 600 });
  pressAll();
  await until(isUnclear);
  const kept = ResidentStorer.getList<Parcel>('outbox');
  await signInAgain();
  await lookAfterAll();
  expect(await read()).toEqual(byName(whenTaken));

  outboxStore().setState({ parcels: [] });
  await pause(10);
  outboxStore().setState({ parcels: kept });
  await lookAfterAll();
  expect(await read()).toEqual(
    // What has arrived before the end is no longer kept: the busier the machine, the more that is.
    byName((kind) =>
      kept.some(({ scope }) => scope === kind.scope) ? whenTaken(kind) : 'nothing, 1',
    ),
  );
}, 20_000);
