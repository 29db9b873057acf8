import { deleteItemAsync, getItem, setItem } from 'expo-secure-store';

/** Where tokens are kept: encrypted by the phone's key store. */
export const secureStore = {
  getItem: (key: string): string | null => getItem(key),
  setItem: (key: string, value: string): void => setItem(key, value),
  deleteItem: (key: string): Promise<void> => deleteItemAsync(key),
};
