/*
 * Hands out a public RSA key and decrypts account numbers that were encrypted with it.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';

let keys: { publicKey: string; privateKey: string } | undefined;

/**
 * Made at the first call and kept while the process runs, so both exports use one pair. After a
 * restart, what was encrypted before can't be decrypted.
 */
const encryptionKeys = () =>
  (keys ??= generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  }));

export const publicEncryptionKey = () => encryptionKeys().publicKey;

/** Throws when it was encrypted otherwise. */
export const decryptAccountNumber = (encrypted: string) =>
  privateDecrypt(
    {
      key: encryptionKeys().privateKey,
      padding: constants.RSA_PKCS1_OAEP_PADDING,
      oaepHash: 'sha256',
    },
    Buffer.from(encrypted, 'base64'),
  ).toString();
