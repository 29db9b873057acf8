import { chooseDestination, type Destination, type RoutingInputs } from './routing-rules';

/** From the move-in tasks, with everything offered and nothing on file. */
const atFirst: RoutingInputs = {
  hasPolicy: false,
  tpiEnabled: true,
  ref: 'onboarding',
  rentersInsuranceAllowed: true,
  uploadEnabled: true,
  policyValid: false,
};
const onFile = (policySource: RoutingInputs['policySource'], policyValid = true) => ({
  hasPolicy: true,
  policySource,
  policyValid,
});
const noProof = { tpiEnabled: false };
const noPurchase = { rentersInsuranceAllowed: false };
const later = { ref: '' };

const home = '/onboarding';
const purchase = '/renters-insurance/buy';
const bought = '/renters-insurance/buy/standard/confirmation';
const scan = '/renters-insurance/upload/standard/[coveragePolicyId]';

test.each<[string, Partial<RoutingInputs>, Destination | null]>([
  ['nothing on file', {}, null],
  ['nothing on file, no proof taken', noProof, purchase],
  ['nothing offered', { ...noPurchase, ...noProof }, home],
  ['no purchase and no upload', { ...noPurchase, uploadEnabled: false }, home],
  ['no purchase', noPurchase, null],
  [
    'nobody knows whether a purchase is offered',
    { ...noProof, rentersInsuranceAllowed: null },
    null,
  ],

  [
    'an insurer connected',
    onFile('CanopyConnect'),
    '/renters-insurance/canopy-connect/confirmation',
  ],
  [
    'the same where nothing is offered',
    { ...onFile('MeasureOne'), ...noPurchase, ...noProof },
    '/renters-insurance/measure-one/confirmation',
  ],
  ['an insurer connected, back from elsewhere', { ...onFile('CanopyConnect'), ...later }, null],
  ['the same, no proof taken', { ...onFile('CanopyConnect'), ...later, ...noProof }, purchase],

  ['a policy bought here', onFile('Wardella'), bought],
  ['the same, no proof taken', { ...onFile('Wardella'), ...noProof }, bought],
  ['the same, no more purchases', { ...onFile('Wardella'), ...noPurchase }, null],
  ['bought here, without a number', onFile('Wardella', false), null],
  ['the same, no proof taken', { ...onFile('Wardella', false), ...noProof }, null],
  ['bought here, back from elsewhere', { ...onFile('Wardella'), ...later }, null],

  ['an uploaded policy', onFile('SmartScan', false), scan],
  ['the same, no purchase', { ...onFile('SmartScan'), ...noPurchase }, scan],
  ['the same, no more uploads', { ...onFile('SmartScan'), uploadEnabled: false }, null],
  ['the same, no proof taken', { ...onFile('SmartScan'), ...noProof }, purchase],
  ['the insurance of the lease', onFile('LeaseEnabled'), null],
  ['the same, no proof taken', { ...onFile('LeaseEnabled'), ...noProof }, purchase],
])('%s', (_, inputs, destination) => {
  expect(chooseDestination({ ...atFirst, ...inputs })).toBe(destination);
});
