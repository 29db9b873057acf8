import type { TaskName } from '../../src/features/onboarding/hub/task-cards.ts';
import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';

export type OnboardingState = {
  /** What is left to do before each home is moved into, by its residency's id. */
  moveIns: Record<string, MoveIn>;
};

export type MoveIn = {
  /** By id. */
  tasks: Record<string, MoveInTask>;
  leaseDocuments: Record<string, LeaseDocument>;
  /** What is signed beside the lease. */
  documents: Record<string, { id: string; name: string; status: string }>;
  settings: MoveInSettings;
};

type MoveInSettings = {
  conciergeEnabled: boolean;
  obligatedUtilitiesRequired: boolean;
  utilityAccountNumberEnabled: boolean;
  utilityUploadEnabled: boolean;
};

export type MoveInTask = {
  id: string;
  name: TaskName;
  status: 'Pending' | 'InProgress' | 'Complete';
  actionRequired: boolean;
};

export type LeaseDocument = {
  id: string;
  documentUrl: string;
  status: string;
  signedByCurrentUser: boolean;
};

/** In the order in which the resident sees them. */
export const taskNames: TaskName[] = [
  'ResidentBenefitPackage',
  'LeaseAgreement',
  'Documents',
  'SecurityDeposit',
  'RentersInsurance',
  'UtilitySetup',
];

/** The tasks that are still open. In other homes all of them are. */
const openTasks: Record<string, TaskName[]> = {
  'moving-today': ['RentersInsurance', 'UtilitySetup'],
  'moving-done': [],
};

const settings: Record<string, Partial<MoveInSettings>> = {
  'moving-in': { obligatedUtilitiesRequired: true },
  'moving-today': { conciergeEnabled: true },
  'every-kind-next': { conciergeEnabled: true },
};

export const seedOnboarding = (name: ResidentName): OnboardingState => ({
  moveIns: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Onboarding')
      .map((home) => [`residency-${home.id}`, moveIn(home)]),
  ),
});

function moveIn({ id }: Home): MoveIn {
  const open = openTasks[id] ?? taskNames;
  const tasks = taskNames
    .filter((name) => name !== 'LeaseAgreement')
    .map((name) => task(id, name, open.includes(name)));
  const documents = [
    { id: `pets-${id}`, name: 'Pet addendum', status: 'WaitingForSigners' },
    { id: `parking-${id}`, name: 'Parking agreement', status: 'Finalized' },
  ];
  const seeded: MoveIn = {
    tasks: Object.fromEntries(tasks.map((one) => [one.id, one])),
    leaseDocuments: {},
    documents: Object.fromEntries(documents.map((document) => [document.id, document])),
    settings: {
      conciergeEnabled: false,
      obligatedUtilitiesRequired: false,
      utilityAccountNumberEnabled: true,
      utilityUploadEnabled: true,
      ...settings[id],
    },
  };
  // Where benefits are to be chosen, the lease waits for them.
  if (id !== 'moving-in') offerLease(seeded, id, !open.includes('LeaseAgreement'));
  return seeded;
}

const task = (homeId: string, name: TaskName, actionRequired: boolean): MoveInTask => ({
  id: `task-${homeId}-${name}`,
  name,
  status: actionRequired ? 'Pending' : 'Complete',
  actionRequired,
});

/** The lease is there, and with it the task to sign it. */
export function offerLease(
  { tasks, leaseDocuments }: Pick<MoveIn, 'tasks' | 'leaseDocuments'>,
  homeId: string,
  isSigned = false,
  id = `lease-${homeId}`,
) {
  const sign = task(homeId, 'LeaseAgreement', !isSigned);
  tasks[sign.id] = sign;
  leaseDocuments[id] = {
    id,
    documentUrl: `/lease_documents/${id}`,
    status: isSigned ? 'Finalized' : 'WaitingForSigners',
    signedByCurrentUser: isSigned,
  };
}
