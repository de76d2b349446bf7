/*
 * Registers the device that a customer uses and keeps its details up to date. POST leaves the work
 * to registerDevice, while PUT changes the record in the world's devices directly. Both answer
 * through describeDevice.
 */
import type { FastifyInstance } from 'fastify';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import type { Device } from '../world/sessions';
import { requireCustomer, unknownDevice } from './guards';
import { registerDevice } from './sessions';

type DeviceRecord = Pick<Device, 'appVersion' | 'deviceType' | 'hardwareType' | 'pushToken'> & {
  deviceID: string;
  customerID: string;
};

/**
 * The app spells the two ids deviceID and customerID, unlike the world. The other fields pass
 * through under their own names.
 */
const describeDevice = ({ deviceId, customerId, ...rest }: Device) => ({
  deviceID: deviceId,
  customerID: customerId,
  ...rest,
});

export function deviceRoutes(app: FastifyInstance) {
  app.post<{ Body: Pick<Device, 'deviceType' | 'uniqueDeviceIdentifier'> }>(
    '/v6/device',
    { schema: bodyWith({ deviceType: 'string' }, { uniqueDeviceIdentifier: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      return describeDevice(registerDevice(request.world, customer.customerId, request.body));
    },
  );

  app.put<{ Body: DeviceRecord }>(
    '/v6/device',
    { schema: bodyWith({ deviceID: 'string', customerID: 'string' }, { pushToken: 'string' }) },
    async request => {
      const { customer } = await requireCustomer(request);
      const { deviceID, customerID, appVersion, deviceType, hardwareType, pushToken } = request.body;
      // The body must name the customer who is signed in. This is checked before the device is
      // looked up or changed.
      if (customerID !== customer.customerId) {
        throw new ServiceError(403, 'SE403', { description: 'This device belongs to somebody else.' });
      }
      const device = request.world.devices.find(({ deviceId }) => deviceId === deviceID);
      if (!device) throw unknownDevice();

      Object.assign(device, { customerId: customerID, appVersion, deviceType, hardwareType });
      // Kept out of the assign above, which would copy undefined too: a request without a token
      // leaves the stored one alone.
      if (pushToken) device.pushToken = pushToken;
      return describeDevice(device);
    },
  );
}
