/*
 * Holds the form for a single payment: an amount field, a row for the paying credit card and a
 * main button. The card and the amount limits are read from the store, while the typed digits and
 * the complaint about them live in the component. Pressing the main button checks the amount and
 * then calls either onInvalid or onPay, so the parent does the paying. Choosing a card is left to
 * the parent as well, which gets the current amount along with the card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountField, findAmountTrouble } from '#/common/fields/AmountField';
import { FormPage } from '#/common/forms/FormPage';
import {
  DEFAULT_GIFT_CARD_AMOUNT,
  DEFAULT_RELOAD_CARD_MAX_VALUE,
  DEFAULT_RELOAD_CARD_MIN_VALUE,
} from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ReloadCard } from '#/state/actions/giftCards/reloadRule';
import { useAppSelector } from '#/state/hooks';
import { PayerRow } from './PayerRow';

type Props = {
  /** What the main button says. */
  main: string;
  error: ApiError | null;
  /** Why nothing can be paid, though a card is chosen. */
  whyOff?: string | false;
  /**
   * The amount passed here has not been checked against the limits, and the card is null as long
   * as none is chosen.
   */
  onChooseCard: (amount: number, card: ReloadCard | null) => void;
  onInvalid?: () => void;
  /** In whole dollars, within the limits. */
  onPay: (amount: number, card: ReloadCard) => void;
};

/** An amount that is paid once, and the credit card that pays it. */
export function FundsPage({ main, error, whyOff = false, onChooseCard, onInvalid, onPay }: Props) {
  const limits = useAppSelector(state => state.session.autoReloadProperties);
  // Each default fills in for its own missing limit, so a session that has just a maximum still
  // gets the default minimum.
  const { loadAmountMin: min = DEFAULT_RELOAD_CARD_MIN_VALUE, loadAmountMax: max = DEFAULT_RELOAD_CARD_MAX_VALUE } =
    limits ?? {};
  const card = useAppSelector(state => state.reloadRule.card);
  // Kept as text so that an empty field can be told from a typed 0: '' stands for the default
  // amount, whereas '0' becomes 0 and goes through the check.
  const [digits, setDigits] = useState('');
  const [trouble, setTrouble] = useState<string>();
  const amount = digits ? Number(digits) : DEFAULT_GIFT_CARD_AMOUNT;

  function change(typed: string) {
    setDigits(typed);
    // Takes the old complaint away as soon as the customer types. The amount is checked again only
    // on the next press of the main button.
    setTrouble(undefined);
  }

  function chooseCard() {
    dismissKeyboard();
    onChooseCard(amount, card);
  }

  function pay() {
    // Also narrows the type, so that onPay gets a card that isn't null.
    if (!card) return;
    dismissKeyboard();
    const found = findAmountTrouble(amount, { min, max });
    // Set in both cases, because an undefined result clears what an earlier attempt left behind.
    setTrouble(found);
    if (found) onInvalid?.();
    else onPay(amount, card);
  }

  // A missing card comes before the parent's own reason in whyOff, which is passed on only once
  // there is a card.
  return (
    <FormPage
      trouble={error}
      whyOff={card ? whyOff : 'Choose the card that pays.'}
      main={{ text: main, onPress: pay, testID: 'pay_bttn' }}
    >
      <View style={styles.amount}>
        <AmountField
          label="Amount"
          limits={{ min, max }}
          preset={DEFAULT_GIFT_CARD_AMOUNT}
          trouble={trouble}
          onChange={change}
          testID="amount"
        />
      </View>
      <View style={styles.payer}>
        <PayerRow label="Pay With" card={card} invitation="Select" onPress={chooseCard} />
      </View>
    </FormPage>
  );
}

/**
 * The payer row has 16 of padding of its own. The negative margins widen it by as much on both
 * sides, so its pressed background reaches further out while its text keeps its place.
 */
const styles = StyleSheet.create({
  amount: { marginTop: 12 },
  payer: { marginTop: 20, marginHorizontal: -16 },
});
