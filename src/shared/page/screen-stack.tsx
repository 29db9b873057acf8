import { Stack, type NativeStackNavigationOptions } from 'expo-router';
import type { ComponentProps, ReactElement } from 'react';
import { ScreenFrame } from './screen-frame';

const framed = ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>;

type ScreenStackProps = Omit<ComponentProps<typeof Stack>, 'screenOptions'> & {
  screenOptions?: NativeStackNavigationOptions;
};

/** The stack of a home's screens: each is framed, without a line of its own. */
export const ScreenStack = Object.assign(
  ({ screenOptions, ...props }: ScreenStackProps) => (
    // Until a page has drawn, or while an error page stands for it, the header would show the route.
    <Stack screenLayout={framed} screenOptions={{ title: '', ...screenOptions }} {...props} />
  ),
  { Screen: Stack.Screen, Protected: Stack.Protected },
);
