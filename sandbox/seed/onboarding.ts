import type { ResidentName } from './resident-names.ts';
import { homes, type Home } from './homes.ts';

export type OnboardingState = {
  /** What is left to do before each home is moved into, by its residency's id. */
  moveIns: Record<string, MoveIn>;
};

export type MoveIn = {
  /** By id, in the order in which the resident sees them. */
  tasks: Record<string, MoveInTask>;
  leaseDocuments: Record<string, LeaseDocument>;
  settings: { conciergeEnabled: boolean; obligatedUtilitiesRequired: boolean };
};

export type MoveInTask = {
  id: string;
  name: TaskName;
  status: 'Pending' | 'InProgress' | 'Complete';
  actionRequired: boolean;
};

type TaskName =
  | 'Documents'
  | 'LeaseAgreement'
  | 'RentersInsurance'
  | 'ResidentBenefitPackage'
  | 'SecurityDeposit'
  | 'UtilitySetup';

export type LeaseDocument = {
  id: string;
  documentUrl: string;
  status: string;
  signedByCurrentUser: boolean;
};

const taskNames: TaskName[] = [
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

export const seedOnboarding = (name: ResidentName): OnboardingState => ({
  moveIns: Object.fromEntries(
    homes(name)
      .filter(({ category }) => category === 'Onboarding')
      .map((home) => [`residency-${home.id}`, moveIn(home)]),
  ),
});

function moveIn({ id }: Home): MoveIn {
  const open = openTasks[id] ?? taskNames;
  const tasks = taskNames.map((name): MoveInTask => {
    const actionRequired = open.includes(name);
    return {
      id: `task-${id}-${name}`,
      name,
      status: actionRequired ? 'Pending' : 'Complete',
      actionRequired,
    };
  });
  const lease = {
    id: `lease-${id}`,
    documentUrl: `/lease_documents/lease-${id}`,
    status: 'Finalized',
    signedByCurrentUser: true,
  };
  return {
    tasks: Object.fromEntries(tasks.map((task) => [task.id, task])),
    leaseDocuments: open.includes('LeaseAgreement') ? {} : { [lease.id]: lease },
    settings: { conciergeEnabled: false, obligatedUtilitiesRequired: false },
  };
}
