import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { useResponsiveLayout } from './use-responsive-layout';

const show = (screen: number, window: number) => {
  const size = (width: number) => ({ width, height: 900, scale: 2, fontScale: 1 });
  Dimensions.set({ screen: size(screen), window: size(window) });
};

it.each([
  { screen: 599, window: 599, layout: 'narrow' },
  { screen: 600, window: 600, layout: 'wide, collapsed sidebar' },
  { screen: 1239, window: 1239, layout: 'wide, collapsed sidebar' },
  { screen: 1240, window: 1240, layout: 'wide' },
  { screen: 1400, window: 500, layout: 'wide, collapsed sidebar' },
])(
  'a screen of $screen with a window of $window is $layout',
  async ({ screen, window, layout }) => {
    await act(async () => show(screen, window));
    const { result } = await renderHook(useResponsiveLayout);
    expect(result.current).toMatchObject({
      isLandscapeLayout: layout.startsWith('wide'),
      isSidebarCollasped: layout.endsWith('collapsed sidebar'),
    });
  },
);

it('gives the same record until something changes', async () => {
  await act(async () => show(400, 400));
  const { result, rerender } = await renderHook(useResponsiveLayout);
  const first = result.current;
  await rerender({});
  expect(result.current).toBe(first);
  await act(async () => show(800, 800));
  expect(result.current).not.toBe(first);
  expect(result.current.isLandscapeLayout).toBe(true);
});
