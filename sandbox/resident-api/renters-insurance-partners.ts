import { randomUUID } from 'node:crypto';
import { fullName, type CoveragePolicy } from '../seed/renters-insurance.ts';
import type { InsurerAccount } from '../seed/renters-insurance-partners.ts';
import { problem, type Context } from './context.ts';

type OfResidency = { residencyId: string };
type Input<Fields> = { input: OfResidency & Fields };

const reviewMs = 10_000;

const settings = (type: string, name: string, { origin }: Context) => ({
  __typename: type,
  id: `settings-${name}`,
  clientScriptUrl: `${origin}/insurer-sign-in/${name}.js`,
  widgetPath: `/${name}`,
});

function connect({ residencyId }: OfResidency, source: InsurerAccount['source'], state: State) {
  const id = `connection-${randomUUID()}`;
  state.insurerAccounts[id] = { residencyId, source };
  return id;
}
type State = Context['state'];

/** Puts the account's policy on file, once. It is looked through before it counts. */
function confirm(id: string, { residencyId }: OfResidency, { state }: Context) {
  const account = state.insurerAccounts[id];
  const insurance = state.insurances[residencyId];
  if (!insurance || account?.residencyId !== residencyId) return false;
  if (account.policyId) return true;
  const now = new Date();
  const policy: CoveragePolicy = {
    id: `policy-${randomUUID()}`,
    source: account.source,
    status: 'UnderReview',
    number: 'CM-5520-1184',
    provider: 'Cascade Mutual',
    startDate: now.toISOString().slice(0, 10),
    liabilityCoverageAmount: '100000.00',
    nonComplianceReasons: [],
    tenantNames: [fullName(state.user), ...Object.keys(insurance.coResidents)],
    uploadedOn: now.toISOString(),
  };
  account.policyId = policy.id;
  insurance.policies[policy.id] = policy;
  setTimeout(() => (policy.status = 'Active'), reviewMs).unref();
  return true;
}

const unknown = () => problem('There is no such connection.');

export const rentersInsurancePartners = {
  rentersInsuranceCanopyConnectSettings: (_: OfResidency, context: Context) => ({
    ...settings('RentersInsuranceCanopyConnectSettings', 'canopy-connect', context),
    publicAlias: 'hearthlane',
  }),
  rentersInsuranceCreateCanopyConnectConnection: (
    { input }: Input<object>,
    { state }: Context,
  ) => ({
    __typename: 'RentersInsuranceCanopyConnectConnection',
    id: connect(input, 'CanopyConnect', state),
    vhostGuid: 'vhost-1',
  }),
  rentersInsuranceConfirmCanopyConnectConnection: (
    { input }: Input<{ id: string }>,
    context: Context,
  ) =>
    confirm(input.id, input, context)
      ? {
          __typename: 'RentersInsuranceCanopyConnectConnection',
          id: input.id,
          vhostGuid: 'vhost-1',
        }
      : unknown(),

  rentersInsuranceMeasureOneSettings: (_: OfResidency, context: Context) => ({
    ...settings('RentersInsuranceMeasureOneSettings', 'measure-one', context),
    hostName: new URL(context.origin).host,
  }),
  rentersInsuranceCreateMeasureOneConnection: ({ input }: Input<object>, { state }: Context) => ({
    __typename: 'RentersInsuranceMeasureOneConnection',
    id: connect(input, 'MeasureOne', state),
    datarequestId: `datarequest-${randomUUID()}`,
  }),
  rentersInsuranceCreateMeasureOnePublicToken: () => ({
    __typename: 'RentersInsuranceMeasureOnePublicToken',
    publicToken: `token-${randomUUID()}`,
  }),
  rentersInsuranceConfirmMeasureOneConnection: (
    { input }: Input<{ connectionUuid: string }>,
    context: Context,
  ) =>
    confirm(input.connectionUuid, input, context)
      ? {
          __typename: 'RentersInsuranceMeasureOneConnectionConfirmation',
          connectionUuid: input.connectionUuid,
        }
      : unknown(),
};
