import { md5 as digest } from '@noble/hashes/legacy.js';

/** The MD5 digest, which browsers leave to the page. */
export const md5 = async (bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array> => digest(bytes);
