/*
 * Edits the auto reload rule of one gift card: a switch, a threshold, an amount and the card that
 * pays. The fields start from the saved rule or from defaults, while the paying card is worked out
 * on each render from the rule, the saved cards and a newly picked card in the store. `whyOff`
 * gives the reason why saving makes no sense yet. On saving, `getUpdate` either builds a suspended
 * copy of the rule or checks the amounts and builds an active one, and only a finished update is
 * dispatched.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { AmountField } from '#/common/fields/AmountField';
import { FormPage } from '#/common/forms/FormPage';
import {
  DEFAULT_GIFT_CARD_AMOUNT,
  DEFAULT_RELOAD_THRESHOLD_MAX_VALUE,
  DEFAULT_RELOAD_THRESHOLD_MIN_VALUE,
} from '#/foundation/constants';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { type ReloadIds, type ReloadRule, submitReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
import { loadingModalOpenAction } from '#/state/actions/giftCards/virtualGiftCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { PayerRow } from './PayerRow';
import { findRuleTrouble, type RuleLimits, toActive, toReloadCard, toSuspended } from './ruleUpdate';

/**
 * These stand in for the threshold and the amount alike wherever the checkout details name no
 * limit.
 */
const [LEAST, MOST] = [DEFAULT_RELOAD_THRESHOLD_MIN_VALUE, DEFAULT_RELOAD_THRESHOLD_MAX_VALUE];

/**
 * Each of the four bounds falls back by itself, so a minimum from the checkout details can stand
 * beside a default maximum.
 */
function useRuleLimits(): RuleLimits {
  const limits = useAppSelector(state => state.checkout.details?.autoReloadProperties);
  return {
    threshold: { min: limits?.thresholdMin ?? LEAST, max: limits?.thresholdMax ?? MOST },
    amount: { min: limits?.loadAmountMin ?? LEAST, max: limits?.loadAmountMax ?? MOST },
  };
}

type Props = ScreenProps & { ids: ReloadIds; rule: ReloadRule | null };

/** A card that was removed or has expired since pays for nothing, though the rule still names it, perhaps by its id alone. */
function useRulePayer(rule: ReloadRule | null) {
  const { creditCards, savedCardsAre } = useAppSelector(state => state.creditCard);
  // A rule whose card id is missing or 0 names no card, so nothing is looked up and nothing counts
  // as lost.
  const named = rule?.creditCardID ? rule : null;
  const held = creditCards.find(({ id }) => id === named?.creditCardID);
  // Only a list that has arrived proves that a card is gone. While it is awaited, or when it
  // failed to load, the card named by the rule goes on counting as the payer.
  const isGone = named !== null && savedCardsAre === 'known' && !held;
  const loss = isGone ? 'was removed' : held?.isExpired && 'has expired';
  // The saved card comes first, since the rule may hold nothing of it but the id. The rule itself
  // serves as the card until the list is there.
  const payer = held ? toReloadCard(held) : named;
  return { payer: loss ? null : payer, loss, isLookedFor: named !== null && savedCardsAre === 'awaited' };
}

/** Begins with the rule as the gateway has it, or with a proposal. */
export function RuleForm({ navigation, ids, rule }: Props) {
  const dispatch = useAppDispatch();
  const limits = useRuleLimits();
  const newCard = useAppSelector(state => state.reloadRule.card);
  const { payer, loss, isLookedFor } = useRulePayer(rule);
  // A card picked on the payment screen wins over the one in the rule, which is how a removed or
  // expired card gets replaced.
  const card = newCard ?? payer;
  const wasOn = rule?.autoReload ?? false;
  // The initial values of this and the next states are read on the first render only, so a `rule`
  // that changes later doesn't overwrite what was entered.
  const [isOn, setIsOn] = useState(wasOn);
  const [threshold, setThreshold] = useState(String(rule?.reloadThreshold ?? LEAST));
  const [amount, setAmount] = useState(String(rule?.reloadAmount ?? DEFAULT_GIFT_CARD_AMOUNT));
  const [hasChanged, setHasChanged] = useState(false);
  const [trouble, setTrouble] = useState<ReturnType<typeof findRuleTrouble>>();

  // Wraps a setter for either field. It clears the troubles of both, because the least amount
  // depends on the threshold. `hasChanged` then stays true, even if the old digits are typed
  // again.
  const edit = (change: (digits: string) => void) => (digits: string) => {
    change(digits);
    setHasChanged(true);
    setTrouble(undefined);
  };

  function chooseCard() {
    dismissKeyboard();
    navigation.navigate(to('ReloadPaymentMethod', { creditCardID: card?.creditCardID ?? -1, from: 'AutoReload' }));
  }

  function getUpdate() {
    // Switching off ignores the typed amounts and the limits and sends the rule's own values, so
    // it works with entries that would not pass. Without a rule there is nothing to switch off.
    if (!isOn) return rule ? toSuspended(ids, rule) : undefined;
    const amounts = { threshold: Number(threshold), amount: Number(amount) };
    // With limits of 10 to 99, a threshold of 30 and an amount of 20 fail on the amount, which
    // must then be at least 30.
    const found = findRuleTrouble(amounts, limits);
    setTrouble(found);
    return found || !card ? undefined : toActive(ids, rule, card, amounts);
  }

  function save() {
    dismissKeyboard();
    const update = getUpdate();
    // Leaves before the loading modal opens, which would otherwise cover the form with no request
    // under way.
    if (!update) return;
    dispatch(loadingModalOpenAction(true));
    dispatch(submitReloadRuleAction(update));
  }

  // Returns false when saving makes sense. The wait for the saved cards is checked before the
  // missing card, since the rule's own card fills `card` during that wait. An active rule whose
  // card is lost can still be switched off, as the card only matters while the switch is on.
  function whyOff() {
    if (!isOn && !wasOn) return 'Switch it on to set it up.';
    if (isOn && !newCard && isLookedFor) return 'One moment, please.';
    if (isOn && !card) return loss ? `Your card ${loss}. Choose another one.` : 'Choose the card that pays.';
    return !hasChanged && !newCard && isOn === wasOn && 'Change something to save it.';
  }

  return (
    <FormPage
      trouble={trouble && 'Please check your entries and try again.'}
      whyOff={whyOff()}
      main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
    >
      <View style={styles.switch}>
        <Text style={styles.title}>Auto Reload</Text>
        <RuvoSwitch value={isOn} onValueChange={setIsOn} accessibilityLabel="Auto Reload" testID="auto_reload_switch" />
      </View>
      <View style={styles.amounts}>
        <AmountField
          label="When my balance is below"
          limits={limits.threshold}
          defaultValue={threshold}
          onChange={edit(setThreshold)}
          trouble={trouble?.threshold}
          isOff={!isOn}
          testID="threshold"
        />
        <AmountField
          label="Reload"
          limits={limits.amount}
          defaultValue={amount}
          onChange={edit(setAmount)}
          trouble={trouble?.amount}
          isOff={!isOn}
          testID="reload_amount"
        />
      </View>
      <View style={styles.payer}>
        <PayerRow label="Reload using" card={card} invitation="Select Method" isOff={!isOn} onPress={chooseCard} />
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  switch: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  title: { ...textStyles.heading, flex: 1 },
  amounts: { gap: 20, marginTop: 8 },
  payer: { marginTop: 16, marginHorizontal: -16 },
});
