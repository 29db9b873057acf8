import type { ReactNode } from 'react';

export const FabProvider = ({ children }: { children: ReactNode }) => children;
