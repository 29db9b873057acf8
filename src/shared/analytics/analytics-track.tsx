import type { ReactNode } from 'react';

/** The outermost tracking scope: every tracked event of the app ends here. */
export const AnalyticsTrack = ({ children }: { children: ReactNode }) => children;
