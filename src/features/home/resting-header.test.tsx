import { act, screen } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Dimensions } from 'react-native';
import { createStore, useStore } from 'zustand';
import { initializeLocalization } from '@/shared/localization/i18n';
import { en } from '@/shared/localization/texts/en';
import { es } from '@/shared/localization/texts/es';
import { Page } from '@/shared/page/page';
import { AuthContext } from '@/shared/session/auth-context';
import { HeaderOnceIdle } from './resting-header';

const selectedHome = createStore(() => 1);

const HomeScreen = () => {
  const home = useStore(selectedHome);
  return (
    <AuthContext.Provider>
      <HeaderOnceIdle key={home}>
        <Page header={{ title: `Home ${home}` }} />
      </HeaderOnceIdle>
    </AuthContext.Provider>
  );
};

test('a page that stands sets its header, and one that takes its place does so at once', async () => {
  initializeLocalization({ common: { en: () => en, es: () => es } });
  const phone = { width: 412, height: 915, scale: 2, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(phone);
  jest.useFakeTimers();
  await renderRouter({ _layout: () => <Stack />, index: HomeScreen });
  const titles = () => screen.queryAllByText(/^Home \d$/, { includeHiddenElements: true });
  // In the page itself.
  expect(titles()).toHaveLength(1);
  await act(() => jest.runOnlyPendingTimers());
  expect(titles()).toHaveLength(2);
  await act(() => selectedHome.setState(2));
  expect(titles().map(({ props }) => props.children)).toEqual(['Home 2', 'Home 2']);
});
