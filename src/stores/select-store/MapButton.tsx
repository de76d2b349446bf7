import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { cardStyles } from '#/common/cells/cardStyles';
import { colors } from '#/foundation/colors';
import { pillRadius, sideMargin } from '#/foundation/scale';

/** Stands beside the search field, which leaves it its place. */
export const MapButton = ({ onPress }: { onPress: () => void }) => (
  <View style={[cardStyles.container, styles.button]}>
    <IconButton
      source="map"
      onPress={onPress}
      style={styles.touch}
      accessibilityLabel="Show the map"
      testID="map_bttn"
    />
  </View>
);

const SIZE = 46;

export const besideMapButton = { paddingRight: SIZE + 8 + sideMargin };

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 12,
    right: sideMargin,
    zIndex: 1,
    borderRadius: pillRadius,
    backgroundColor: colors.white,
  },
  touch: { width: SIZE, height: SIZE },
});
