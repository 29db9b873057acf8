import { createStore } from 'zustand';

/** Tells whoever reads the portal's store that something in it has changed. */
export const changes = createStore(() => ({}));

/** Changes fields of the store. Whoever shows them shows the new ones: see `useStores`. */
export function change<Part extends object>(part: Part, fields: Partial<Part>) {
  Object.assign(part, fields);
  changes.setState({});
}
