import type { FastifyRequest } from 'fastify';
import { header } from '../headers';
import { APP_AUDIENCE } from '../identity/audiences';
import { readToken } from '../identity/jwt';
import { ServiceError } from '../serviceError';
import { findById } from '../world/accounts';

export type Caller = Pick<FastifyRequest, 'headers' | 'world'>;

export const bearerIn = (caller: Caller, headerName: string) =>
  header(caller, headerName)?.match(/^Bearer (\S+)$/i)?.[1];

const unauthorized = () =>
  new ServiceError(401, 'SE401', { description: 'Please sign in to go on.', displayType: 'Ignore' });

/** Anybody with a good token: a guest, somebody who has just signed up, a customer. */
export async function requireGuest(caller: Caller) {
  const token = bearerIn(caller, 'authorization');
  if (!token) throw unauthorized();
  try {
    return await readToken(token, APP_AUDIENCE);
  } catch {
    throw unauthorized();
  }
}

/** The log-in that the token came from, whatever has become of it. */
export async function requireLogIn(caller: Caller) {
  const { sub, sid } = await requireGuest(caller);
  if (typeof sid !== 'string') throw unauthorized();
  return { accountId: sub, sessionId: sid };
}

/** Somebody who has signed in at the identity provider, be it as a customer or on the way to become one. */
export async function requireAccount(caller: Caller) {
  const { accountId, sessionId } = await requireLogIn(caller);
  const account = findById(caller.world.accounts, accountId);
  if (!account) throw unauthorized();
  return { account, sessionId };
}

/**
 * A customer signed in at the gateway. One who has signed in on another device since then is served until the app asks
 * for the status, so that it tells why before anything fails.
 */
export async function requireCustomer(caller: Caller) {
  const { sessions, customers, devices } = caller.world;
  const { sessionId, account } = await requireAccount(caller);
  const session = sessions.get(sessionId);
  if (!session) throw unauthorized();

  const customer = customers.find(({ customerId }) => customerId === session.customerId);
  if (!customer) throw new ServiceError(404, 'CE404', { description: 'We can’t find this customer.' });

  const named = header(caller, 'VRK-deviceID');
  if (named && !devices.some(({ deviceId }) => deviceId === named)) throw unknownDevice();
  return { customer, session, account };
}

export const unknownDevice = () => new ServiceError(404, 'DE404', { description: 'We don’t know this device.' });
