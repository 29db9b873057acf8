import { useEffect, useState, type ReactNode } from 'react';
import { whenIdle } from '@/shared/platform/when-idle';

type OnceIdleProps = { meanwhile?: ReactNode; children: ReactNode };

/** Adds what nobody opened the page for, as soon as the page stands. */
export function OnceIdle({ meanwhile = false, children }: OnceIdleProps) {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => whenIdle(() => setIsIdle(true)), []);
  return isIdle ? children : meanwhile;
}
