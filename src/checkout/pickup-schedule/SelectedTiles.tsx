/*
 * Supplies the tiles that say where an order goes. The one for a store is passed on from the
 * review page under another name; the one for an address is drawn here from its props alone.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Section } from '#/common/order/Section';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import deliveryPicture from '../../images/start-order/delivery.png';

export { StoreSection as SelectedStoreTile } from '../review-order/StoreSection';

/**
 * Both may be missing. Without an address its text stays empty, and without an `eta` the tile
 * reads "0 min"; 35 and '35' both give "35 min".
 */
type Props = {
  deliveryAddress?: string | null;
  /** In minutes. */
  eta?: string | number | null;
};

/** Where the order is brought, and how long that takes. */
export const SelectedAddressTile = ({ deliveryAddress, eta }: Props) => (
  <Section title="Delivery To:">
    <View style={styles.row}>
      <Image source={deliveryPicture} style={styles.picture} resizeMode="contain" aria-hidden />
      <Text style={styles.address} numberOfLines={3}>
        {deliveryAddress}
      </Text>
    </View>
    <Text style={styles.time}>
      {'Estimated Delivery Time:\u00a0'}
      <Text style={styles.minutes}>{`${eta || 0} min`}</Text>
    </Text>
  </Section>
);

const PICTURE = 44;

/**
 * `flex: 1` gives the address the width beside the picture, so long ones wrap, up to three lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap, marginTop: 6 },
  picture: { width: PICTURE, height: PICTURE },
  address: { ...textStyles.body, flex: 1 },
  time: { ...textStyles.small, marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator },
  minutes: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
});
