/*
 * Shows the chosen address on a map tile and as text, with a link to change it. It decides nothing
 * itself: position and text come from the owner, and the link only calls onEdit.
 */
import { StyleSheet, View } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { MapTileView } from '#/common/stores/MapTileView';
import { colors } from '#/foundation/colors';
import type { LoosePosition } from '#/foundation/distance';
import { sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/**
 * Position and text are passed separately, and nothing here checks that they belong together. The
 * position may be incomplete, as the order screen passes an empty object when it was given none.
 */
type Props = { address: string; location: LoosePosition; onEdit: () => void };

/** Where the order is to go, for a last look. */
export const ChosenAddress = ({ address, location, onEdit }: Props) => (
  <>
    <MapTileView coordinates={location} isAddress style={styles.map} />
    <View style={styles.head}>
      <Text style={textStyles.heading}>Delivery To:</Text>
      <TextButton
        style={styles.edit}
        containerStyle={styles.editContent}
        contentStyle={textStyles.caption}
        color={colors.red}
        onPress={onEdit}
        testID="edit_address_bttn"
      >
        EDIT ADDRESS
      </TextButton>
    </View>
    <Text style={styles.address} numberOfLines={5}>
      {address}
    </Text>
  </>
);

/**
 * The link has the full touch height although its caption is small, and its content fills that
 * height to centre the words.
 */
const styles = StyleSheet.create({
  map: { height: 187 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 8,
    marginHorizontal: sideMargin,
  },
  edit: { height: touchSize },
  editContent: { flex: 1, justifyContent: 'center' },
  address: { ...textStyles.body, marginHorizontal: sideMargin },
});
