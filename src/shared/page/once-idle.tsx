import { useEffect, useState, type ReactNode } from 'react';
import { whenIdle } from '@/shared/platform/when-idle';

/** Adds what nobody opened the page for, as soon as the page stands. */
export function OnceIdle({ children }: { children: ReactNode }) {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => whenIdle(() => setIsIdle(true)), []);
  return isIdle && children;
}
