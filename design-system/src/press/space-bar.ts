import type { KeyboardEvent } from 'react';
import { isWeb } from '../platform-flags';

const pressedBySpace = new Set(['checkbox', 'radio', 'switch', 'tab', 'menuitem', 'option']);

/** A browser's space bar presses buttons. Here it presses the other controls that it should. */
const press = (event: KeyboardEvent<HTMLElement>) => {
  const { currentTarget, key, target } = event;
  if (key !== ' ' || target !== currentTarget) return;
  if (!pressedBySpace.has(currentTarget.role ?? '')) return;
  event.preventDefault(); // It would scroll the page.
  currentTarget.click();
};

// The types for phones have no `onKeyDown`.
export const spaceBar = isWeb ? ({ onKeyDown: press } as object) : undefined;
