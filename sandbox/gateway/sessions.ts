/*
 * Signs customers in and out and tells a phone whether its sign-in still counts. A login finds or
 * registers the device, drops the session that ran on it, and stores a new one both in
 * world.sessions and as the customer's sessionId. The two serve different ends: the map holds the
 * sessions still open, while sessionId names the customer's latest one. That is how an older
 * session on another phone is recognised when its status is asked for.
 */
import type { FastifyInstance } from 'fastify';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import type { Device } from '../world/sessions';
import { requireAccount, requireCustomer, requireLogIn } from './guards';

type DeviceDetails = Partial<Pick<Device, 'uniqueDeviceIdentifier' | 'deviceType'>>;

const FIRST_DEVICE_ID = 700_001;

/** The same phone keeps its id, whoever signs in on it. */
export function registerDevice({ devices }: World, customerId: string, details: DeviceDetails): Device {
  const { uniqueDeviceIdentifier, deviceType = 'Android' } = details;
  // A phone that gives no identifier matches nothing and is registered anew at each login.
  const known =
    uniqueDeviceIdentifier && devices.find(device => device.uniqueDeviceIdentifier === uniqueDeviceIdentifier);
  if (known) return Object.assign(known, { customerId, deviceType });

  // Ids count up with the list, so the first device gets 700001 and the third 700003; they stay
  // unique as long as no device is removed.
  const device = { deviceId: String(FIRST_DEVICE_ID + devices.length), customerId, uniqueDeviceIdentifier, deviceType };
  devices.push(device);
  return device;
}

/** Signs the customer in on this device, and so out of any other. */
export function startSession(world: World, customer: Customer, sessionId: string, details: DeviceDetails) {
  const { deviceId } = registerDevice(world, customer.customerId, details);
  // This has to come before the new session is stored, which has the same device id and would be
  // deleted too.
  for (const session of world.sessions.values()) {
    if (session.deviceId === deviceId) world.sessions.delete(session.id);
  }
  world.sessions.set(sessionId, { id: sessionId, customerId: customer.customerId, deviceId });
  customer.sessionId = sessionId;
  return deviceId;
}

const signedOut = { authStatus: 'LoggedOut', msgDescription: 'You are signed out.' };

function describeStatus({ customer, session, account }: Awaited<ReturnType<typeof requireCustomer>>) {
  // A locked account is told first, even if the session is outdated as well.
  if (account.refusal) return { authStatus: 'Locked', msgDescription: 'Your account is locked.' };
  if (customer.sessionId === session.id) return { authStatus: 'LoggedIn', msgDescription: '' };
  return {
    authStatus: 'LoginAnotherDevice',
    msgDescription: 'You signed in on another device. For your safety we keep you signed in on one at a time.',
  };
}

export function sessionRoutes(app: FastifyInstance) {
  app.post<{ Body: { device: DeviceDetails } }>(
    '/v6/login',
    { schema: bodyWith({ device: 'object' }) },
    async request => {
      const { account, sessionId } = await requireAccount(request);
      if (account.refusal || !account.isEmailVerified) {
        throw new ServiceError(403, 'SE403', { description: 'This account can’t sign in right now.' });
      }
      const customer = request.world.customers.find(({ customerId }) => customerId === account.customerId);
      if (!customer) throw new ServiceError(404, 'CE404', { description: 'We can’t find this customer.' });

      // Nothing is stored before the checks above have passed, so a refused login leaves the
      // device's old session alone.
      const deviceId = startSession(request.world, customer, sessionId, request.body.device);
      // Here they are numbers, and texts wherever else they stand.
      return { customerId: Number(customer.customerId), deviceId: Number(deviceId) };
    },
  );

  app.post('/v6/logout', async request => {
    const { session } = await requireCustomer(request);
    request.world.sessions.delete(session.id);
    return {};
  });

  app.get('/v6/customer/account/authStatus', async request => {
    const { sessionId } = await requireLogIn(request);
    // Having no session is an ordinary answer here, so it is settled before requireCustomer, which
    // hands back a session.
    if (!request.world.sessions.has(sessionId)) return signedOut;
    return describeStatus(await requireCustomer(request));
  });
}
