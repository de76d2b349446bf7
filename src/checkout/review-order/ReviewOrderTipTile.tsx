/*
 * Offers the suggested tips of an order as buttons, one of which can open a dialog for an amount
 * of the customer's own. The parent holds the selected tip, either a percentage or an amount, and
 * hears of changes through onChangeSelectedTip. The last custom amount is also kept in local
 * state, since the parent's value is replaced as soon as a percentage is chosen. INVALID_TIP links
 * these: it is the key of the custom button and also means that no custom amount exists yet.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTipChoice, tipOf } from '#/common/order/bill';
import { INVALID_TIP } from '#/foundation/constants';
import { tipPercentage } from '#/foundation/orderingHelpers';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { customTipActionSheetModal } from '#/state/actions/bag/orderDialogs';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { TipChoice } from '#/state/actions/checkout/checkoutChoice';
import {
  trackCustomTipModalViewed,
  trackCustomTipSubmitted,
  trackTipOptionButtonPress,
} from '#/state/analytics/checkout';
import { useAppDispatch } from '#/state/hooks';
import { ChoiceBar } from './ChoiceBar';

type Props = {
  order: Pick<OrderRecord, 'suggestedTipsPercentage' | 'subTotalForTips' | 'deliveryMethod'>;
  selectedTip?: TipChoice;
  onChangeSelectedTip: (tip: TipChoice) => void;
};

/** What goes to whoever brings the order. */
export function ReviewOrderTipTile({ order, selectedTip, onChangeSelectedTip }: Props) {
  const dispatch = useAppDispatch();
  const base = order.subTotalForTips ?? 0;
  const choice = getTipChoice(order, selectedTip);
  // Stays on its button when a percentage is chosen after it.
  const [customTip, setCustomTip] = useState(selectedTip && 'amount' in selectedTip ? selectedTip.amount : INVALID_TIP);

  function choose(percentage: number) {
    // Sent for the custom button as well, with INVALID_TIP as its value, before the event for the
    // dialog.
    trackTipOptionButtonPress(percentage);
    if (percentage !== INVALID_TIP) return onChangeSelectedTip({ percentage });
    trackCustomTipModalViewed();
    // Opening the dialog changes nothing by itself; the tip changes only when the dialog calls
    // this.
    const onSelectedCustomTip = (amount: number) => {
      trackCustomTipSubmitted();
      // Both updates are needed: the state keeps the amount on the button, and the callback makes
      // it the selected tip.
      setCustomTip(amount);
      onChangeSelectedTip({ amount });
    };
    dispatch(customTipActionSheetModal({ orderSubTotal: base, customTip, onSelectedCustomTip }));
  }

  const options = order.suggestedTipsPercentage.map(percentage => {
    if (percentage !== INVALID_TIP) {
      return { key: percentage, text: `$${tipOf(base, percentage).toFixed(2)}`, note: `${percentage}%` };
    }
    return customTip === INVALID_TIP
      ? { key: percentage, text: 'Custom' }
      : { key: percentage, text: `$${customTip.toFixed(2)}`, note: `${tipPercentage(base, customTip)}%` };
  });
  // A choice of { amount: 5 } marks the custom button, { percentage: 18 } marks the button with
  // key 18, and no choice leaves every button unmarked.
  const chosenKey = choice && ('amount' in choice ? INVALID_TIP : choice.percentage);

  return (
    <View style={styles.tile}>
      <Text style={textStyles.heading} accessibilityRole="header">
        Tip Your Driver
      </Text>
      <ChoiceBar name="Tip" options={options} chosenKey={chosenKey} onChoose={choose} />
      <Text style={styles.thanks}>
        Say thanks! Tips encourage drivers to quickly accept and deliver your order. 100% of the tip goes to your
        driver.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { gap: 10, paddingVertical: 14 },
  thanks: { ...textStyles.note, textAlign: 'center' },
});
