import type { ResidentName } from './resident-names.ts';

export type MaintenanceIntakeState = {
  /** Whether residents say when a technician may come. */
  preferredTimesEnabled: boolean;
};

export const seedMaintenanceIntake = (name: ResidentName): MaintenanceIntakeState => ({
  preferredTimesEnabled: name === 'Living in',
});

type Issue = {
  label: string;
  /** Words in a resident's text that stand for this issue. */
  words: string[];
  questions?: Question[];
};

type Question = {
  key: string;
  label: string;
  options: Record<string, string>;
  /** Asked only after this answer: a question's key and the key of its option, or the words typed. */
  after?: [key: string, answer: string];
  /** The option that asks for a few words. */
  typed?: { option: string; label: string };
};

const yesOrNo = { yes: 'Yes', no: 'No' };

const leakQuestions: Question[] = [
  {
    key: 'room',
    label: 'Which room is it in?',
    options: { kitchen: 'Kitchen', bathroom: 'Bathroom', elsewhere: 'Somewhere else' },
    typed: { option: 'elsewhere', label: 'Where is it?' },
  },
  { key: 'floor', label: 'Does water reach the floor?', options: yesOrNo },
  {
    key: 'valve',
    label: 'Could you close the valve?',
    options: { ...yesOrNo, unknown: 'I can’t find it' },
    after: ['floor', 'yes'],
  },
];

/** What can be reported, by the issue's id. */
export const issues: Record<string, Issue> = {
  'issue-cooling': {
    label: 'Air conditioning doesn’t cool',
    words: ['ac', 'a/c', 'air', 'cool', 'hot', 'thermostat'],
    questions: [
      {
        key: 'thermostat',
        label: 'What does the thermostat show?',
        options: { temperature: 'A temperature', code: 'An error code', nothing: 'Nothing' },
        typed: { option: 'code', label: 'Which code?' },
      },
      {
        key: 'power-cut',
        label: 'Has the power been off today?',
        options: yesOrNo,
        after: ['thermostat__additional_details', 'E4'],
      },
      {
        key: 'breaker',
        label: 'Is its breaker on?',
        options: yesOrNo,
        after: ['thermostat', 'nothing'],
      },
    ],
  },
  'issue-air-noise': { label: 'Air conditioning is loud', words: ['ac', 'noise', 'loud'] },
  'issue-heating': {
    label: 'Heating stays cold',
    words: ['heat', 'heating', 'radiator', 'cold', 'thermostat'],
  },
  'issue-leak': {
    label: 'Water leak',
    words: ['leak', 'leaks', 'leaking', 'water', 'drip', 'drips', 'wet', 'pipe'],
    questions: leakQuestions,
  },
  'issue-faucet': {
    label: 'Faucet drips',
    words: ['faucet', 'leak', 'drip', 'drips', 'sink'],
    questions: leakQuestions.slice(0, 1),
  },
  'issue-drain': { label: 'Clogged drain', words: ['clogged', 'drain', 'sink', 'shower'] },
  'issue-toilet': { label: 'Toilet runs or is clogged', words: ['toilet', 'flush'] },
  'issue-hot-water': { label: 'No hot water', words: ['water', 'shower', 'heater'] },
  'issue-oven': {
    label: 'Oven or stove',
    words: ['oven', 'stove', 'burner'],
    questions: [
      {
        key: 'fuel',
        label: 'Is it gas or electric?',
        options: { gas: 'Gas', electric: 'Electric' },
      },
      { key: 'smell', label: 'Do you smell gas?', options: yesOrNo, after: ['fuel', 'gas'] },
      {
        key: 'part',
        label: 'What doesn’t work?',
        options: { oven: 'The oven', burners: 'Some burners', other: 'Something else' },
        typed: { option: 'other', label: 'What doesn’t work?' },
      },
    ],
  },
  'issue-refrigerator': {
    label: 'Refrigerator',
    words: ['fridge', 'refrigerator', 'freezer', 'ice'],
  },
  'issue-dishwasher': { label: 'Dishwasher', words: ['dishwasher', 'dishes'] },
  'issue-laundry': { label: 'Washer or dryer', words: ['washer', 'dryer', 'laundry'] },
  'issue-disposal': { label: 'Garbage disposal', words: ['disposal', 'garbage'] },
  'issue-outlet': { label: 'Outlet without power', words: ['outlet', 'power', 'socket'] },
  'issue-light': { label: 'Light doesn’t work', words: ['light', 'lamp', 'bulb', 'flickers'] },
  'issue-smoke-alarm': {
    label: 'Smoke alarm chirps',
    words: ['smoke', 'alarm', 'chirps', 'beeps'],
  },
  'issue-lock': { label: 'Door or lock', words: ['door', 'lock', 'key', 'handle'] },
  'issue-window': { label: 'Window or screen', words: ['window', 'screen', 'glass'] },
  'issue-pests': { label: 'Insects or mice', words: ['ants', 'mice', 'mouse', 'roach', 'insects'] },
  'issue-walls': { label: 'Wall, ceiling or paint', words: ['wall', 'ceiling', 'paint', 'crack'] },
};
