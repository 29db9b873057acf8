import { File } from 'expo-file-system';

/** The bytes of a file on the phone, as base64 text. */
export const readFileAsBase64 = async (uri: string): Promise<string> => new File(uri).base64();
