import type { OnboardingFlowStep } from '../move-in-tasks';
import { wayOut } from './finish-rules';
import type { MoveIn } from './use-move-in-tasks';

const task = (name: string, actionRequired = true): OnboardingFlowStep => ({
  id: name,
  name,
  status: 'Pending',
  actionRequired,
});
const lease = {
  id: 'lease',
  documentUrl: '',
  status: 'WaitingForSigners',
  signedByCurrentUser: false,
};

const moveInDay = new Date('2027-03-01T08:00');
const optionalTaskLeft: MoveIn = {
  tasks: [task('Documents'), task('LeaseAgreement', false)],
  leaseDocument: undefined,
  moveInOn: '2027-03-01',
  isWaiting: false,
  obligatedUtilitiesRequired: true,
};

const cases: [string, Partial<MoveIn>, ReturnType<typeof wayOut>][] = [
  ['something optional is left on the day of the move', {}, 'skip'],
  ['the day is tomorrow', { moveInOn: '2027-03-02' }, undefined],
  ['nobody has said the day', { moveInOn: null }, undefined],
  ['more tasks are to come', { isWaiting: true }, undefined],
  ['the lease waits for the resident', { leaseDocument: lease }, undefined],
  [
    'the lease waits for others',
    { leaseDocument: { ...lease, signedByCurrentUser: true } },
    'skip',
  ],
  ['the lease is final', { leaseDocument: { ...lease, status: 'Finalized' } }, 'skip'],
  ['the utilities are missing', { tasks: [task('UtilitySetup')] }, undefined],
  [
    'the utilities are missing but optional',
    { tasks: [task('UtilitySetup')], obligatedUtilitiesRequired: false },
    'skip',
  ],
  ['the benefits are missing', { tasks: [task('ResidentBenefitPackage')] }, undefined],
  ['a task that the app doesn’t know is left', { tasks: [task('Parking')] }, 'skip'],
  ['there are no tasks', { tasks: [], moveInOn: null }, 'finish'],
  ['all is done early', { tasks: [task('Documents', false)], moveInOn: '2027-04-01' }, 'finish'],
  ['all is done, but more is to come', { tasks: [], isWaiting: true }, undefined],
];

it.each(cases)('when %s', (_when, changes, way) => {
  expect(wayOut({ ...optionalTaskLeft, ...changes }, moveInDay, false)).toBe(way);
});

it('lets nobody finish while a balance is due', () => {
  const allDone = { ...optionalTaskLeft, tasks: [] };
  expect(wayOut(allDone, moveInDay, true)).toBe('skip');
  expect(wayOut({ ...allDone, moveInOn: '2027-03-02' }, moveInDay, true)).toBeUndefined();
});
