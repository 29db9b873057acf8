// A browser has no key store that a page can use. The browser build serves development and tests
// only, so the tokens of its made-up residents may lie in the local storage.
const prefix = 'secure-store:';

export const secureStore = {
  getItem: (key: string): string | null => localStorage.getItem(prefix + key),
  setItem: (key: string, value: string): void => localStorage.setItem(prefix + key, value),
  deleteItem: async (key: string): Promise<void> => localStorage.removeItem(prefix + key),
};
