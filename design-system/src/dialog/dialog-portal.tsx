import type { ReactNode } from 'react';

/**
 * For a dialog that is declared inside something small, such as a header. Dialogs open in a window
 * of their own wherever they are declared, so there is nothing to move.
 */
export function DialogPortal({ children }: { children?: ReactNode }) {
  return children;
}
