import { Image, type ImageSourcePropType, Platform, View, type ViewProps } from 'react-native';

/** An iPhone's shows what stands inside alone. */
export const Marker = ({ image, children, ...props }: ViewProps & { image?: ImageSourcePropType }) => (
  <View {...props}>{Platform.OS === 'ios' ? children : image && <Image source={image} />}</View>
);

export default View;
