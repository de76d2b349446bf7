/*
 * Draws a gift icon on a yellow ground and lays the art over the whole of it when there is an
 * address for one. The icon is rendered either way, so a null, empty or absent address leaves it
 * in view.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { innerRadius } from '#/foundation/scale';
import { Icon } from '../pictures/Icon';
import { ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';

/** The art of a gift card; until it has come, or without any, a plain one. */
export const GiftCardPicture = ({ imageUrl }: { imageUrl?: string | null }) => (
  <View style={styles.card} aria-hidden>
    <Icon name="gift" size={18} color={colors.heavyMetal} />
    {imageUrl ? (
      <View style={StyleSheet.absoluteFill}>
        <ImageWithPlaceholder source={{ uri: imageUrl }} fadeDuration={0} imageStyle={styles.art} />
      </View>
    ) : null}
  </View>
);

/**
 * The art is placed absolutely and takes no room from the icon; the hidden overflow cuts it to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    width: 46,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: innerRadius,
    overflow: 'hidden',
    backgroundColor: colors.yellowMedium,
  },
  art: { height: '100%' },
});
