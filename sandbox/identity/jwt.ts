import { type JWTPayload, jwtVerify, SignJWT } from 'jose';

/** Always the same, so that tokens outlive a restart; whatever it signs is good in the sandbox alone. */
const KEY = new TextEncoder().encode('the sandbox signs its tokens with this, and nobody else does');
const ISSUER = 'https://identity.ruvo.example/';

export const signToken = (claims: JWTPayload, seconds: number) =>
  new SignJWT(claims)
    .setProtectedHeader({ alg: 'HS256', typ: 'JWT' })
    .setIssuer(ISSUER)
    .setIssuedAt()
    .setExpirationTime(`${seconds} seconds`)
    .sign(KEY);

/** The claims of a token made for this audience that hasn't run out; rejects any other. */
export const readToken = async (token: string, audience: string) =>
  (await jwtVerify(token, KEY, { issuer: ISSUER, audience })).payload;
