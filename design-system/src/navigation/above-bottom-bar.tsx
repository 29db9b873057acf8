import type { ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

type AboveBottomBarProps = { isBarShown: boolean; children: ReactNode };

/** What stands above a bar of the app's own has no system bar to keep clear of: the bar does that. */
export function AboveBottomBar({ isBarShown, children }: AboveBottomBarProps) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext value={isBarShown ? { ...insets, bottom: 0 } : insets}>
      {children}
    </SafeAreaInsetsContext>
  );
}
