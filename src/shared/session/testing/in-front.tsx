import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';

/** A screen in front, for tests of hooks that need no router beside it. */
export const InFront = ({ children }: { children?: ReactNode }) => (
  <IsFocusedContext value>{children}</IsFocusedContext>
);
