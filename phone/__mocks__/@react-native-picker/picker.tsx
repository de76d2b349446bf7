import { View } from 'react-native';

export const Picker = Object.assign(View, { Item: View });
