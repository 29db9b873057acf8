import type { ReactNode } from 'react';
import { AuthContext } from '@/shared/session/auth-context';

/** For examples of what stands on the session. Nobody is signed in. */
export const WithSession = ({ children }: { children: ReactNode }) => (
  <AuthContext.Provider>{children}</AuthContext.Provider>
);
