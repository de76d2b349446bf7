import { View, type ViewProps } from 'react-native';

export const Picker = Object.assign((props: ViewProps) => <View {...props} />, { Item: View });
