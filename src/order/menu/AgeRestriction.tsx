/*
 * Draws the warning about customers' age above a category, but for delivery orders only. The
 * component reads the preferences, the parent category and the order setup from the store, and a
 * helper picks the warning that fits. The banner then needs nothing but an optional picture
 * address, so it can be drawn elsewhere without the store.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/common/pictures/Icon';
import { ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { colors } from '#/foundation/colors';
import { getAgeRestrictedWarningCategory } from '#/foundation/commonUtils';
import { isDelivery } from '#/foundation/isDelivery';
import { getDeviceHeight } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppSelector } from '#/state/hooks';

/** Says that the customer must be of age at the door. The chain's own picture covers the app's words. */
export const TobaccoWarningBanner = ({ imageUrl }: { imageUrl?: string | null }) => (
  <View style={[styles.banner, imageUrl ? styles.picture : null]}>
    <Icon name="age" color={colors.white} />
    <Text style={styles.text}>For customers of 21 and over. Please have your ID ready at the door.</Text>
    {imageUrl ? (
      <View style={StyleSheet.absoluteFill}>
        <ImageWithPlaceholder source={{ uri: imageUrl }} resizeMode="contain" imageStyle={styles.image} />
      </View>
    ) : null}
  </View>
);

/** The warning of a category, or else that of the one above it, for what is brought home. */
export function AgeRestriction({ categoryName }: { categoryName: string }) {
  // Three separate selectors, so that a change elsewhere in the state doesn't draw this again.
  const preferences = useAppSelector(state => state.session.preferences);
  const parentName = useAppSelector(state => state.menu.parentSelectedCategoryName);
  const isForDelivery = useAppSelector(state => isDelivery(state.orderSetup));
  // For an order that isn't delivered the lookup is skipped and the value is false, which draws
  // nothing, just as a category without a warning does.
  const warning = isForDelivery && getAgeRestrictedWarningCategory(preferences, categoryName, parentName);
  return warning ? <TobaccoWarningBanner imageUrl={warning.imageUrl} /> : null;
}

/**
 * A banner with a picture gets a fixed height, a fifth of the device's: 160 on a screen 800 high.
 * Without one, its words and padding set the height.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    paddingVertical: 12,
    paddingHorizontal: sideMargin,
    backgroundColor: colors.heavyMetal,
  },
  picture: { height: getDeviceHeight() / 5 },
  image: { height: '100%' },
  text: { ...textStyles.small, flex: 1, color: colors.white },
});
