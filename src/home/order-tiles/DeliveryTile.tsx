/*
 * Draws the Home tile of an order that is delivered, with its address and the buttons for tracking
 * and viewing it. TileCard supplies the frame, the title and the customer's name. The tile keeps
 * no state: each press hands the whole order to the deeds that came with the props.
 */
import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { HomeOrderSummary } from './homeOrder';
import { TileCard } from './TileCard';
import type { OrderDeeds } from './useOrderDeeds';

type Props = { order: HomeOrderSummary; deeds: OrderDeeds };

/** An order that comes to the customer. */
export function PendingOrderDeliveryTile({ order, deeds }: Props) {
  // An order may come without delivery details. Then the address stays blank and the tracking
  // button is left out, but the order can still be viewed.
  const { delivery } = order;
  return (
    <TileCard title="DELIVERY ORDER" order={order}>
      <View style={styles.row}>
        <View style={styles.picture}>
          <Icon name="delivery" size={26} color={colors.red} />
        </View>
        <View style={styles.texts}>
          <Text style={textStyles.small}>Delivering To</Text>
          <Text style={styles.address}>{delivery?.deliveryAddress}</Text>
        </View>
      </View>
      <View style={styles.buttons}>
        {delivery?.deliveryTrackingUrl ? (
          <PanelButton onPress={() => deeds.track(order)} testID="track_my_order_bttn">
            Track My Order
          </PanelButton>
        ) : null}
        <OutlinedButton onPress={() => deeds.viewDelivery(order)} testID="view_order_bttn">
          View Order
        </OutlinedButton>
      </View>
      <Text style={styles.partner}>Delivered by DoorDash</Text>
    </TileCard>
  );
}

/**
 * Width and height share it, so the pink ground stays square before it is rounded; the icon of 26
 * leaves 13 free on each side.
 */
const PICTURE = 52;

/**
 * The automatic top margin of the buttons takes up whatever height is left, so they stay low in a
 * stretched tile.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap },
  picture: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: pillRadius,
    backgroundColor: colors.faintPink,
  },
  texts: { flex: 1 },
  address: { ...textStyles.body, ...font(Weights.SemiBold) },
  buttons: { marginTop: 'auto', gap },
  partner: { ...textStyles.note, textAlign: 'center' },
});
