import { Platform } from 'react-native';

const phones = {
  android: { brand: 'google', manufacturer: 'Google', modelName: 'Pixel 9', osVersion: '15' },
  ios: { brand: 'Apple', manufacturer: 'Apple', modelName: 'iPhone 16', osVersion: '18.1' },
};

export const { brand, manufacturer, modelName, osVersion } = phones[Platform.OS === 'ios' ? 'ios' : 'android'];
