import { Dimensions, type HostInstance, type ScrollViewInstance } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import { scrollTo } from './reveal';

const place = (top: number, bottom: number) => ({
  getBoundingClientRect: () => ({ top, bottom }),
});

it.each([
  ['in sight', 500, 0, undefined],
  ['under the keyboard', 500, 300, 400 - 96],
  ['below the edge', 800, 0, 700 - 96],
])('an element %s', (_where, top, keyboardHeight, offset) => {
  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 412, height: 915, scale: 2, fontScale: 1 });
  const state = { ...KeyboardController.state(), height: keyboardHeight };
  jest.mocked(KeyboardController.state).mockReturnValue(state);
  const scroll = jest.fn();
  const scrollView = {
    scrollTo: scroll,
    getNativeScrollRef: () => place(100, 815),
    getInnerViewRef: () => place(100, 2000),
  } as unknown as ScrollViewInstance;
  scrollTo(place(top, top + 250) as HostInstance, scrollView);
  expect(scroll.mock.lastCall?.[0].y).toBe(offset);
});
