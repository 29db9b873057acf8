import { writeMessage } from '@/features/messages/conversation/outgoing-message';
import type { PolicySource } from '@/features/renters-insurance/coverage/policy';
import { lookAfter, post } from '@/shared/outbox/outbox';
import { endOf, outboxStore, parcelOf } from '@/shared/outbox/parcels';
import type { SendingName } from '@/shared/outbox/sending-names';
import type { Sending } from '@/shared/outbox/sending';
import { signedInClient } from '@/shared/session/testing/signed-in-client';
import { ResidentStorer } from '@/shared/storage/resident-storer';
import type { ResidentName } from '../../sandbox/seed/resident-names';
import type { ResidentState } from '../../sandbox/seed/residents';
import type { Patch } from '../../sandbox/testing/sandbox-client';
import { testSandbox } from '../../sandbox/testing/test-sandbox';
import { sendings } from './sendings';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));

const living = 'residency-living-in';
const moving = 'residency-moving-in';

type Sendings = typeof sendings;
type ContentOf<One> =
  One extends Sending<infer Content, infer _Result, infer _Note> ? Content : never;

type Case<Content = never> = {
  resident: ResidentName;
  content: (state: ResidentState) => Content;
  /** The field that sends it. */
  field: string;
  /** How often the server has it: not at all before it is sent. */
  count: (state: ResidentState) => number;
  /** How long the stand-in server may need, in ms. */
  takesMs?: number;
  /** What has to be there already. */
  before?: Patch<ResidentState>;
};

const ofLiving = { resident: 'Living in' } as const;
const ofMoving = { resident: 'Moving in' } as const;
const policiesOf = (state: ResidentState) =>
  Object.values(state.insurances[moving]?.policies ?? {}).length;
const account = (source: PolicySource) => ({
  insurerAccounts: { connected: { residencyId: moving, source } },
});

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
      values: { make: 'Norrwind', model: 'Gale', color: 'Red', licensePlate: '1', year: '' },
    }),
    field: 'createVehicle',
    count: ({ vehicles }) =>
      Object.values(vehicles[living] ?? {}).filter(({ color }) => color === 'Red').length,
  },
  'maintenance-request': {
    ...ofLiving,
    content: () => ({
      description: 'The fan rattles',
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
        ({ description }) => description === 'The fan rattles',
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
    ...ofMoving,
    content: () => ({ onboardingStatus: 'Complete' as const, onboardingOnly: false }),
    field: 'updateResidencyOnboardingStatus',
    count: ({ residencies }) => (residencies[moving]?.onboardingStatus === 'Complete' ? 1 : 0),
  },
  'deposit-sign-up': {
    ...ofMoving,
    content: ({ moveIns }) => ({ taskId: Object.keys(moveIns[moving]!.tasks)[0]! }),
    field: 'updateOnboardingFlowStep',
    count: ({ moveIns }) =>
      Object.values(moveIns[moving]!.tasks).filter(({ status }) => status === 'Complete').length,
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
    ...ofMoving,
    content: () => ({ id: 'call' }),
    field: 'acknowledgeScheduledConciergeCall',
    count: ({ utilities }) => (utilities[moving]?.call?.acknowledgedAt ? 1 : 0),
    before: { utilities: { [moving]: { call: { id: 'call', uri: 'https://calls.example/1' } } } },
  },
  utility: {
    ...ofMoving,
    content: () => ({
      providerId: 'utility-moving-in-Gas',
      accountNumber: '77',
      hasExistingFile: false,
    }),
    field: 'submitResidentUtilityInfo',
    count: ({ utilities }) =>
      utilities[moving]?.providers['utility-moving-in-Gas']?.submission?.accountNumber === '77'
        ? 1
        : 0,
  },
  'canopy-connect': {
    ...ofMoving,
    content: () => ({ connectionId: 'connected', latestPullId: 'pull' }),
    field: 'rentersInsuranceConfirmCanopyConnectConnection',
    count: policiesOf,
    before: account('CanopyConnect'),
  },
  'measure-one': {
    ...ofMoving,
    content: () => ({ connectionId: 'connected' }),
    field: 'rentersInsuranceConfirmMeasureOneConnection',
    count: policiesOf,
    before: account('MeasureOne'),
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
    takesMs: 2_000,
    count: policiesOf,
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
        policy: { effectiveDate: '2027-03-01', coverageList: [], paymentPlan: 'Monthly' as const },
        policyholder: {
          firstName: 'Maya',
          lastName: 'Okafor',
          phoneNumber: '5035550142',
          emailAddress: 'maya@example.com',
          roommates: [],
          rentersInsuranceId: 'insured',
        },
        property: {
          address: {
            address1: '2418 NE Alder Street',
            address2: '',
            city: 'Portland',
            state: 'OR',
            postalCode: '97212',
            verified: true,
          },
        },
        isReturningProspect: false,
        schemaName: 'standard' as const,
        stepName: 'payment-information' as const,
      },
      readCard: () => ({
        name: 'Maya Okafor',
        last4: '4242',
        exp: { month: '03', year: '2027' },
        token: 'token',
      }),
    }),
    field: 'rentersInsuranceBind',
    count: policiesOf,
  },
};

const sandbox = testSandbox();

let lastId = 0;
const inDoubt = (id: string) =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (parcelOf(id)?.isInDoubt) resolve();
    };
    outboxStore().subscribe(check);
    check();
  });

test.each(Object.entries(cases) as [SendingName, Case][])(
  '%s: the server ends with what the screen says',
  async (name, { resident, content, field, count, takesMs = 400, before = {} }) => {
    ResidentStorer.clear();
    const sending = sendings[name]() as unknown as Sending<never, unknown, never>;
    sending.takesAtMostMs = takesMs;
    const state = await sandbox.patchState(resident, before);
    const had = count(state);
    const has = async () => count(await sandbox.patchState(resident, {})) - had;
    const residencyId = resident === 'Living in' ? living : moving;
    const api = { client: (await signedInClient(sandbox, resident)).client, residencyId };
    const scope = `${name}/`;
    const press = () => {
      const id = String((lastId += 1));
      const isTaken = post(sending, { id, scope, content: content(state), sender: '' }, api);
      return { id, isTaken };
    };

    // It never reached the server, and the phone can't know that before the time is over.
    await sandbox.answer({ field, answer: { none: 'before' } });
    const lost = press();
    await inDoubt(lost.id);
    expect((await endOf(lost.id))?.status).toBe('failed');
    expect(await has()).toBe(0);

    // It is taken, the connection breaks, and the server finishes after the app has ended and begun anew.
    await sandbox.reset();
    ResidentStorer.clear();
    await sandbox.patchState(resident, before);
    await sandbox.answer({ field, answer: { none: 'long before' }, delay: 150, times: 1 });
    // Nothing waits for the end of this time. On a busy machine, the server may take a good part of it.
    if (sending.find) sending.takesAtMostMs = 2_500;
    const late = press();
    // What can be asked for by sending it again has arrived by then.
    await Promise.race([inDoubt(late.id), endOf(late.id)]);
    let isSecondTaken = false;
    if (parcelOf(late.id)?.isInDoubt) {
      isSecondTaken = !sending.canWait && press().isTaken;
      const [kept] = JSON.parse(ResidentStorer.getItem('outbox')!);
      ResidentStorer.clear();
      outboxStore().setState({ parcels: [{ ...kept, id: `${late.id} after the start` }] });
      await lookAfter(sending, scope, api);
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
    expect(isSecondTaken).toBe(false);
    const status = outboxStore().getState().parcels[0]?.status;
    expect(status).toBe(sending.find ? 'arrived' : 'failed');
    expect(await has()).toBe(1);
  },
  15_000,
);
