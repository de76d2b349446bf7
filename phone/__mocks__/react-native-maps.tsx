import { View } from 'react-native';

export const Marker = View;
export default View;
