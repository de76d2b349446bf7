import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import * as Network from 'expo-network';
import { Platform } from 'react-native';

export type Phone = {
  os: 'android' | 'ios';
  /** Android's API level; 0 on iOS. */
  apiLevel: number;
  brand: string;
  manufacturer: string;
  model: string;
  systemVersion: string;
  bundleId: string;
  /** The unique id where the phone tells it at once; empty on iOS, which answers `getUniqueId` alone. */
  deviceId: string;
  getUniqueId: () => Promise<string>;
  /** What the phone's web views call themselves. */
  getUserAgent: () => Promise<string>;
  /** Empty when the phone reports none. */
  getIpAddress: () => Promise<string>;
};

const isAndroid = Platform.OS === 'android';

/** What both phones tell without a wireless network. */
const NO_ADDRESS = '0.0.0.0';

export const phone: Phone = {
  os: isAndroid ? 'android' : 'ios',
  apiLevel: isAndroid ? Number(Platform.Version) : 0,
  brand: Device.brand ?? '',
  manufacturer: Device.manufacturer ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  bundleId: Application.applicationId ?? '',
  deviceId: isAndroid ? Application.getAndroidId() : '',
  getUniqueId: async () =>
    isAndroid ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? ''),
  getUserAgent: async () => (await Constants.getWebViewUserAgentAsync()) ?? '',
  getIpAddress: async () => {
    const address = await Network.getIpAddressAsync();
    return address === NO_ADDRESS ? '' : address;
  },
};
