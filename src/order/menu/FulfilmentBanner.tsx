/*
 * Shows a strip with the way the order is fulfilled. For in-app delivery it holds an estimate of
 * the time and no link; for the other methods it holds an icon, a label and a link that leads back
 * to the start of an order. The method in the store decides both what is drawn and which change is
 * reported.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { DeliveryMethods } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { getDeliveryMethodMetaData } from '#/foundation/menuRules';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Navigation } from '#/router/types';
import { orderStart } from '#/state/actions/bag/ways';
import { trackChangedFromCurbisdeToStore, trackChangedFromStoreToCurbisde } from '#/state/analytics/pickup';
import { useAppSelector } from '#/state/hooks';

function DeliveryEstimate() {
  // Reads the leading whole number, so "25-35" gives 25. A missing estimate becomes 0, and text
  // without a number becomes NaN; neither is above 0, so the label then stands without minutes.
  const eta = useAppSelector(state => Number.parseInt(String(state.orderingSummary.delivery?.eta ?? 0), 10));
  return (
    <>
      <Icon name="clock" size={20} />
      <Text style={styles.label}>
        {' ESTIMATED DELIVERY: '}
        {eta > 0 && <Text style={styles.estimate}>{eta} MIN</Text>}
      </Text>
    </>
  );
}

type Props = {
  /**
   * Used by the change link alone, so it isn't touched for in-app delivery.
   */
  navigation: Navigation;
  /** Before the customer chooses anew. */
  onChange?: () => void;
};

/** How the order reaches the customer, and the way to change it. */
export function FulfilmentBanner({ navigation, onChange }: Props) {
  const method = useAppSelector(state => state.orderSetup.deliveryMethod);
  const { icon, label } = getDeliveryMethodMetaData(method);
  // The report names a direction, and it is taken from the method before the change: curbside
  // reports a move to the store, the others a move to curbside. The caller's callback runs before
  // the navigation, while this page is still in front.
  const change = () => {
    if (method === DeliveryMethods.CURBSIDE) trackChangedFromCurbisdeToStore();
    else trackChangedFromStoreToCurbisde();
    onChange?.();
    navigation.navigate(orderStart);
  };
  return (
    <View style={styles.banner}>
      {method === DeliveryMethods.IN_APP_DELIVERY ? (
        <DeliveryEstimate />
      ) : (
        <>
          <Icon name={icon} size={20} />
          <Text style={styles.label}> {label}</Text>
          <View style={styles.divider} />
          <WordLink onPress={change} testID="menu_landing_change_order">
            CHANGE
          </WordLink>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: touchSize,
    paddingHorizontal: sideMargin,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  label: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
  estimate: { color: colors.red },
  divider: { width: 1, height: 16, marginHorizontal: gap, backgroundColor: colors.separatorDark },
});
