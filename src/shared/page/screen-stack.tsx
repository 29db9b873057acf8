import { Stack } from 'expo-router';
import type { ComponentProps, ReactElement } from 'react';
import { ScreenFrame } from './screen-frame';

const framed = ({ children }: { children: ReactElement }) => <ScreenFrame>{children}</ScreenFrame>;

/** The stack of a home's screens: each is framed, without a line of its own. */
export const ScreenStack = Object.assign(
  (props: ComponentProps<typeof Stack>) => <Stack screenLayout={framed} {...props} />,
  { Screen: Stack.Screen, Protected: Stack.Protected },
);
