import type { ReactNode } from 'react';

export const VersionCheckGate = ({ children }: { children: ReactNode }) => children;
export const UserVersionCheckGate = ({ children }: { children: ReactNode }) => children;
