import { createContext, use, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const IsAboveBarContext = createContext(false);

type AboveBottomBarProps = { isBarShown: boolean; children: ReactNode };

/** Around what stands above a bar of the app's own, at the bottom of the screen. */
export const AboveBottomBar = ({ isBarShown, children }: AboveBottomBarProps) => (
  <IsAboveBarContext value={use(IsAboveBarContext) || isBarShown}>{children}</IsAboveBarContext>
);

/** The height of the system's bar that a page has to keep clear of: none where a bar of ours does. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets();
  return use(IsAboveBarContext) ? 0 : bottom;
}
