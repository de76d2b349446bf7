/** A phone that the chain has met. */
export type Device = {
  deviceId: string;
  uniqueDeviceIdentifier?: string;
  deviceType: string;
  customerId: string;
  appVersion?: string;
  hardwareType?: string;
  pushToken?: string;
};

/** A customer signed in on a device, by the log-in that the tokens name. */
type Session = { id: string; customerId: string; deviceId: string };

export const createDevices = (): Device[] => [];
export const createSessions = () => new Map<string, Session>();
