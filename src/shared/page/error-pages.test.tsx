import { act, render, screen, waitFor } from '@testing-library/react-native';
import { CombinedError } from '@urql/core';
import { sheetId, SheetManager, SheetProvider } from 'design-system';
import { provideSheets } from 'design-system/sheet/registered-sheets';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { useThrowToErrorBoundary } from '@/shared/errors/use-throw-to-error-boundary';
import { initializeLocalization } from '@/shared/localization/i18n';
import { Datadog } from '@/shared/monitoring/datadog';
import { texts } from '@/start-up/texts';
import { ErrorPageBoundary } from './error-page-boundary';
import { SheetFrame } from './sheet-frame';

initializeLocalization(texts);

const graphQLError = (...codes: string[]) =>
  new CombinedError({
    graphQLErrors: codes.map((code) => ({ message: code, extensions: { code } })),
  });
const networkError = new CombinedError({ networkError: new Error('offline') });

function Screen({ failures }: { failures: unknown[] }) {
  const { throwToErrorBoundary } = useThrowToErrorBoundary();
  useEffect(() => failures.forEach(throwToErrorBoundary), [failures, throwToErrorBoundary]);
  return null;
}

test.each([
  [
    'an error of the app',
    new Error('broken'),
    { page: 'Something went wrong', logs: 1, reports: 1 },
  ],
  ['a request cut off', networkError, { page: 'Something went wrong', logs: 1, reports: 0 }],
  ['a thrown text', 'broken', { page: 'Something went wrong', logs: 1, reports: 1 }],
  [
    'removed access',
    graphQLError('OTHER', 'RESIDENCY_ACCESS_REMOVED'),
    { page: 'Access removed', logs: 0, reports: 1 },
  ],
])('%s reaches the page, and monitoring as it deserves', async (_name, failure, expected) => {
  jest.spyOn(console, 'error').mockReturnValue();
  const logError = jest.spyOn(Datadog, 'logError').mockReturnValue();
  const addError = jest.spyOn(Datadog, 'addError').mockReturnValue();
  logError.mockClear();
  addError.mockClear();

  await render(
    <ErrorPageBoundary>
      <Screen failures={[new Error('replaced by the next'), failure]} />
    </ErrorPageBoundary>,
  );
  await act(async () => {});

  expect(screen.getByText(expected.page)).toBeTruthy();
  expect(logError.mock.calls).toEqual(
    expected.logs ? [['Error thrown with useThrowToErrorBoundary', { error: failure }]] : [],
  );
  expect(addError.mock.calls).toEqual(
    expected.reports ? [[failure, { errorBoundaryShown: true }]] : [],
  );
});

test('what fails in a sheet leaves the screen beneath as it was', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const BrokenSheetName = sheetId('broken');
  const BrokenSheet = () => {
    throw new Error('broken');
  };
  provideSheets(() => ({ [BrokenSheetName]: () => BrokenSheet }));
  await render(
    <SheetProvider Frame={SheetFrame}>
      <Text>Beneath</Text>
    </SheetProvider>,
  );
  await act(async () => void SheetManager.show(BrokenSheetName));
  screen.getByText('Something went wrong');
  await act(() => SheetManager.hide(BrokenSheetName));
  await waitFor(() => expect(screen.queryByText('Something went wrong')).toBeNull());
  screen.getByText('Beneath');
});
