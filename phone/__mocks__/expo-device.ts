import { Platform } from 'react-native';

const phones = {
  android: { brand: 'node', manufacturer: 'Node', modelName: 'Android in Node', osVersion: '15' },
  ios: { brand: 'node', manufacturer: 'Node', modelName: 'iPhone in Node', osVersion: '18.1' },
};

export const { brand, manufacturer, modelName, osVersion } = phones[Platform.OS === 'ios' ? 'ios' : 'android'];
