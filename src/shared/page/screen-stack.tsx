import { isWeb } from 'design-system';
import { Stack, type NativeStackNavigationOptions } from 'expo-router';
import type { ComponentProps, ReactElement } from 'react';
import { BackControl } from './modal-header-left';
import { ScreenFrame } from './screen-frame';

const framed = ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>;

// A browser's own arrow is a picture to be loaded: without a network, an error page would have no way back.
const backInBrowser: NativeStackNavigationOptions = isWeb
  ? { headerLeft: ({ canGoBack }) => canGoBack && <BackControl /> }
  : {};

type ScreenStackProps = Omit<ComponentProps<typeof Stack>, 'screenOptions'> & {
  screenOptions?: NativeStackNavigationOptions;
};

/** The stack of a home's screens: each is framed, without a line of its own. */
export const ScreenStack = Object.assign(
  ({ screenOptions, ...props }: ScreenStackProps) => (
    // Until a page has drawn, or while an error page stands for it, the header would show the route.
    <Stack
      screenLayout={framed}
      screenOptions={{ title: '', ...backInBrowser, ...screenOptions }}
      {...props}
    />
  ),
  { Screen: Stack.Screen, Protected: Stack.Protected },
);
