import { randomUUID } from 'node:crypto';
import { setTimeout as pause } from 'node:timers/promises';
import { fullName, type CoveragePolicy, type HomeInsurance } from '../seed/renters-insurance.ts';
import { problem, type Context } from './context.ts';

type UploadInput = {
  clientGeneratedUuid: string;
  residencyId: string;
  skipPreValidation?: boolean;
};
type Findings = Partial<CoveragePolicy>;

const checkMs = 1_000;
const scanMs = 3_000;
const slowScanMs = 60_000;

const year = 365 * 24 * 60 * 60 * 1000;
const dayAt = (time: number) => new Date(time).toISOString().slice(0, 10);

/** What a scan finds, by a word in the document's name. Anything else is as good as "good.pdf". */
const findings: [RegExp, Findings][] = [
  [
    /expired/i,
    {
      status: 'Invalid',
      startDate: dayAt(Date.now() - 2 * year),
      endDate: dayAt(Date.now() - year),
      nonComplianceReasons: ['ExpiredPolicyByMoveIn'],
    },
  ],
  [
    /little/i,
    {
      status: 'Invalid',
      liabilityCoverageAmount: '50000.00',
      nonComplianceReasons: ['InsufficientLiabilityCoverage'],
    },
  ],
  [/unreadable/i, { status: 'Unreadable' }],
  [
    /no.policy/i,
    {
      status: 'Invalid',
      provider: undefined,
      number: undefined,
      liabilityCoverageAmount: undefined,
      nonComplianceReasons: ['MissingProvider', 'MissingPolicyNumber', 'MissingLiabilityCoverage'],
    },
  ],
];

const scan = (fileName: string, { coResidents }: HomeInsurance, { state }: Context): Findings => ({
  status: 'Active',
  provider: 'Cascade Mutual',
  number: 'HO4-7731-0258',
  startDate: dayAt(Date.now()),
  endDate: dayAt(Date.now() + year),
  liabilityCoverageAmount: '100000.00',
  tenantNames: [fullName(state.user), ...Object.keys(coResidents)],
  ...findings.find(([name]) => name.test(fileName))?.[1],
});

export const rentersInsuranceProof = {
  rentersInsuranceUploadWaitingMessages: () => ({
    __typename: 'RentersInsuranceUploadWaitingMessages',
    messages: [
      { message: 'Opening your document...', durationMs: 4_000 },
      { message: 'Looking for your coverage dates...', durationMs: 4_000 },
      { message: 'Comparing it with your lease...', durationMs: 4_000 },
    ],
  }),

  rentersInsuranceUploadTpiDirect: async ({ input }: { input: UploadInput }, context: Context) => {
    const { files, insurances } = context.state;
    const file = files[input.clientGeneratedUuid];
    const insurance = insurances[input.residencyId];
    if (!insurance || !file?.complete) return problem('There is no such file.');
    await pause(checkMs);
    if (/no.policy/i.test(file.fileName) && !input.skipPreValidation) {
      return problem('This is no declarations page.', 'TpiInvalidDocumentProblem');
    }
    const { fileName: name, contentType: mimeType, fileSize: size } = file;
    const policy: CoveragePolicy = {
      id: `policy-${randomUUID()}`,
      source: 'SmartScan',
      status: 'Processing',
      nonComplianceReasons: [],
      tenantNames: [],
      file: { id: file.id, mimeType, name, size },
      uploadedOn: new Date().toISOString(),
    };
    insurance.policies[policy.id] = policy;
    setTimeout(
      () => Object.assign(policy, scan(name, insurance, context)),
      /slow/i.test(name) ? slowScanMs : scanMs,
    ).unref();
    return { __typename: 'RentersInsuranceUploadTpi', policyId: policy.id };
  },
};
