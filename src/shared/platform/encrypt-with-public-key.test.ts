/** @jest-environment node */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { encryptWithPublicKey } from './encrypt-with-public-key';

it.each(['spki', 'pkcs1'] as const)('is read by whoever has the private key (%s)', async (type) => {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type, format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  const encrypted = await encryptWithPublicKey(publicKey, '000123456789');
  const padding = { padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' };
  const read = privateDecrypt({ key: privateKey, ...padding }, Buffer.from(encrypted, 'base64'));
  expect(read.toString()).toBe('000123456789');
});
