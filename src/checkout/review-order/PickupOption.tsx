import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { EditLink, Section } from '#/common/order/Section';
import type { DeliveryMethods } from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getWayNames } from '#/foundation/wayNames';

type Props = {
  deliveryMethod?: DeliveryMethods | null;
  /** The hours of this way to get the order, set while it can't be had that way. */
  deliveryMethodHours?: string | null;
  editEnabled: boolean;
  onPress: () => void;
  customStyle?: StyleProp<ViewStyle>;
  /** Where no card above names the store. */
  street?: string | null;
};

/** How the order will be handed over. */
export const PickupOption = ({
  deliveryMethod,
  deliveryMethodHours,
  street,
  editEnabled,
  onPress,
  customStyle,
}: Props) => (
  <Section
    title="Pickup Option:"
    style={customStyle}
    edit={editEnabled && <EditLink what="pickup option" onPress={onPress} testID="edit_pickup_option_checkout_bttn" />}
  >
    <Text style={textStyles.body}>{getWayNames(deliveryMethod).title}</Text>
    {street ? <Text style={textStyles.body}>{street}</Text> : null}
    {deliveryMethodHours ? <Text style={styles.hours}>{deliveryMethodHours}</Text> : null}
  </Section>
);

const styles = StyleSheet.create({ hours: { ...textStyles.small, marginTop: 2 } });
