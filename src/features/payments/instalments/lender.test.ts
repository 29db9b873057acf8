import { readHeight, readLenderMessage } from './lender-message';
import { extractBesteggData, lacksToken } from './lender-offer';

type Answer = NonNullable<Parameters<typeof extractBesteggData>[0]>;
type Status = 'Started' | 'Enrolled' | 'Ineligible' | 'Paused';

const answer = (
  allowedToApply: boolean | null,
  status: Status | undefined,
  { token = 'token', showUnavailableBanner = true }: Record<string, unknown> = {},
) =>
  ({
    __typename: 'BesteggEnrollmentQueryType',
    allowedToApply,
    besteggEnrollment: status ? { id: 'one', status, showUnavailableBanner } : null,
    token,
  }) as Answer;

test.each([
  ['an offer', answer(true, undefined), 'link'],
  ['an offer without a token yet', answer(true, undefined, { token: null }), 'link'],
  ['an application begun', answer(true, 'Started'), 'link notice'],
  ['a loan', answer(true, 'Enrolled', { showUnavailableBanner: false }), 'status'],
  ['a refusal', answer(true, 'Ineligible'), 'status notice'],
  ['a pause', answer(true, 'Paused'), 'status notice'],
  ['a loan that nothing opens', answer(true, 'Enrolled', { token: '' }), 'an error'],
  ['a loan after the end', answer(null, 'Enrolled'), 'notice'],
  ['no offer', answer(false, undefined), ''],
  ['a problem', { __typename: 'GenericProblem', message: 'Closed.' }, ''],
  ['no answer', null, ''],
] as const)('The payments page shows what belongs to %s', (_name, given, expected) => {
  const offer = extractBesteggData(given as Answer);
  const shown = [
    offer.showBesteggLearnMoreLink && 'link',
    offer.showBesteggStatusCard && 'status',
    offer.showUnavailableBanner && 'notice',
    lacksToken(given as Answer) && 'an error',
  ];
  expect(shown.filter(Boolean).join(' ')).toBe(expected);
});

test.each(['', 'close', 'null', '"close"', '["close"]', '{}', '{"event":null}'])(
  '%j is no word of the lender’s',
  (text) => expect(readLenderMessage(text)).toBeUndefined(),
);

test('A page without a height of its own keeps the one it has', () => {
  const height = (data?: unknown) => readHeight({ event: 'resize', data });
  expect(height({ height: 120.5, width: 300 })).toBe(120.5);
  for (const data of [undefined, null, {}, { height: 0 }, { height: -4 }, { height: '120' }]) {
    expect(() => height(data)).toThrow('resize');
  }
});
