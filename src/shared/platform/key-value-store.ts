import { createMMKV, type MMKV } from 'react-native-mmkv';

let store: MMKV | undefined;

/** The device's synchronous store of small texts; a browser keeps it in its local storage. */
export const keyValueStore = () => (store ??= createMMKV({ id: 'device-storer' }));
