import { randomBytes } from 'node:crypto';

const FAMILY_BYTES = 16;
const SECRET_BYTES = 48;

/** "v1." and, in base64url, how often the token was renewed, the family it belongs to and a secret. */
export function createRefreshToken(counter: number, familyId: string) {
  const family = Buffer.from(familyId, 'base64url');
  return `v1.${Buffer.concat([Buffer.from(String(counter)), family, randomBytes(SECRET_BYTES)]).toString('base64url')}`;
}

export const createFamilyId = () => randomBytes(FAMILY_BYTES).toString('base64url');

export function readFamilyId(refreshToken: string) {
  const payload = Buffer.from(refreshToken.split('.')[1] ?? '', 'base64url');
  return payload.subarray(-FAMILY_BYTES - SECRET_BYTES, -SECRET_BYTES).toString('base64url');
}
