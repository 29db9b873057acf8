import { useEffect, useRef, type ReactNode } from 'react';
import { View, type HostInstance } from 'react-native';

/**
 * Turns what it holds, or fades it in and out for residents who want less motion. The browser does it
 * by itself: drawn by the app, every frame would write the page's styles anew.
 */
export function EndlessMotion({ children }: { children: ReactNode }) {
  const view = useRef<HostInstance>(null);
  useEffect(() => {
    const prefersStillness = matchMedia('(prefers-reduced-motion: reduce)').matches;
    const motion = (view.current as unknown as HTMLElement).animate(
      prefersStillness
        ? { opacity: [0.4, 1, 0.4] }
        : { transform: ['rotate(0deg)', 'rotate(360deg)'] },
      { duration: 1000, iterations: Infinity },
    );
    return () => motion.cancel();
  }, []);
  return <View ref={view}>{children}</View>;
}
