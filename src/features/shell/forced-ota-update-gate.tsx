import type { ReactNode } from 'react';

export const ForcedOTAUpdateGate = ({ children }: { children: ReactNode }) => children;
