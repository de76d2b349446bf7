/*
 * Draws the map as a bare view, and each marker as a view placed absolutely on it. Away from iOS a
 * marker shows its `image` or nothing, never its children.
 */
import { Image, type ImageSourcePropType, Platform, StyleSheet, View, type ViewProps } from 'react-native';

/** An iPhone's shows what stands inside alone. */
export const Marker = ({ image, children, ...props }: ViewProps & { image?: ImageSourcePropType }) => (
  <View {...props} style={styles.marker}>
    {Platform.OS === 'ios' ? children : image && <Image source={image} />}
  </View>
);

const styles = StyleSheet.create({ marker: { position: 'absolute' } });

export default View;
