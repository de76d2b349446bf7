/*
 * Shows the promo code applied to an order, or a link to enter one. The handlers decide what is
 * offered: without the one for entering, an order with no code shows nothing, and without the one
 * for removing, an applied code can only be read.
 */
import { StyleSheet, View } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { EditLink } from '#/common/order/Section';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { getMenuItemLevelOrOrderLevelPromoCodeDiscounts } from '#/foundation/orderingHelpers';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';

type Props = {
  order: OrderRecord;
  /** What was applied to a placed order stays. */
  onRemovePromoCodePress?: () => void;
  /** Only where the order takes a code. */
  onHavePromoCodePress?: () => void;
};

export function PromoCodeArea({ order, onRemovePromoCodePress, onHavePromoCodePress }: Props) {
  // Only the first discount found is shown. An empty list leaves this undefined, which means that
  // no code is applied.
  const [applied] = getMenuItemLevelOrOrderLevelPromoCodeDiscounts(order);
  if (!applied) {
    // Reached only when nothing is applied, so the link never stands beside an applied code.
    if (!onHavePromoCodePress) return null;
    return (
      <WordLink style={styles.link} onPress={onHavePromoCodePress} testID="have_promo_code_bttn">
        HAVE A PROMO CODE?
      </WordLink>
    );
  }
  // Empty parts are dropped before joining, so a code without a description stands alone, with no
  // dash after it.
  return (
    <View style={styles.applied}>
      <Icon name="ticket" color={colors.darkGreen} />
      <View style={styles.texts}>
        <Text style={styles.title}>PROMO CODE APPLIED!</Text>
        <Text style={textStyles.small}>{[applied.promoCode, applied.description].filter(Boolean).join(' - ')}</Text>
      </View>
      {onRemovePromoCodePress && <EditLink text="REMOVE" what="promo code" onPress={onRemovePromoCodePress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginVertical: 4 },
  applied: { flexDirection: 'row', alignItems: 'center', gap, paddingVertical: 14 },
  texts: { flex: 1 },
  title: { ...textStyles.small, ...font(Weights.Bold), color: colors.darkGreen },
});
