import { File } from 'expo-file-system';

export const readFile = (uri: string): Promise<Uint8Array<ArrayBuffer>> => new File(uri).bytes();

/** In bytes. */
export const sizeOfFile = async (uri: string): Promise<number> => new File(uri).size;
