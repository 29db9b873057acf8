import { CryptoDigestAlgorithm, digest } from 'expo-crypto';

/** The MD5 digest. The phone's own code makes it: this app's would hold everything up for seconds. */
export const md5 = async (bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array> =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.MD5, bytes));
