import { randomBytes } from 'node:crypto';

export const getRandomBytes = (length: number) => Uint8Array.from(randomBytes(length));
