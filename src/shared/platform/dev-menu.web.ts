import type { DevMenuItem } from './dev-menu';

/** A browser has its own tools. */
export const addToDevMenu = (_items: DevMenuItem[]): void => {};
