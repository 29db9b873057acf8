import { render } from '@testing-library/react-native';
import { TurboModuleRegistry, type TurboModule } from 'react-native';
import { RootApp } from './root-app';

jest.mock('expo-router/build/qualified-entry', () => ({ App: () => null }));

type StatusBarManager = TurboModule & { setStyle(style: string): void };

test('the clock above a light app is dark', async () => {
  const bar = TurboModuleRegistry.getEnforcing<StatusBarManager>('StatusBarManager');
  const setStyle = jest.spyOn(bar, 'setStyle');
  await render(<RootApp />);
  await new Promise(setImmediate);
  expect(setStyle).toHaveBeenLastCalledWith('dark-content');
});
