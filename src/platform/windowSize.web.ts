import { Dimensions, useWindowDimensions } from 'react-native';

export const getWindowSize = () => Dimensions.get('window');
export const useWindowSize = () => useWindowDimensions();
