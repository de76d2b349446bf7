import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { cardStyles } from '#/common/cells/cardStyles';
import { colors } from '#/foundation/colors';
import { pillRadius, sideMargin } from '#/foundation/scale';

type Props = { shows: 'map' | 'list'; onPress: () => void };

/** Stands beside the search field, which leaves it its place. */
export const MapButton = ({ shows, onPress }: Props) => (
  <View style={[cardStyles.container, styles.button]}>
    <IconButton
      source={shows}
      onPress={onPress}
      style={styles.touch}
      accessibilityLabel={`Show the ${shows}`}
      testID={`${shows}_bttn`}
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
