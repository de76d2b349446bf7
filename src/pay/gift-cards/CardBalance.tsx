/*
 * Draws the top panel of a gift card: its name, its balance or the admission that none is known,
 * the moment of that reading, and whether it can be reloaded. The facts come in as the card prop,
 * while the store supplies just the loading flag that swaps the refresh button for a spinner. A
 * press dispatches a request with the card's ID, and the new figure shows once the parent passes
 * in an updated card.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { getGiftCardName } from '#/common/cards/cardTexts';
import { colors } from '#/foundation/colors';
import { readDate } from '#/foundation/dates';
import { formatCurrency } from '#/foundation/formatters';
import { cardRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { type GiftCardInfo, getBalanceDetailsAction } from '#/state/actions/giftCards/giftCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Gives undefined when the date can't be used, so the caller leaves the line out instead of
 * printing a broken date.
 */
function getReadingText({ asOfDateTime }: GiftCardInfo) {
  const time = readDate(asOfDateTime ?? null);
  return time.isValid ? `Balance as of ${time.format('MMM DD')} at ${time.format('h:mm a')}.` : undefined;
}

/** What is on the card, and since when that is known. */
export function CardBalance({ card }: { card: GiftCardInfo }) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.giftCardDetail.isLoading);
  const { giftCardID, giftCardNumber, balance, fdcGiftCardID } = card;
  // An alias of nothing but spaces trims to an empty string, which is falsy. The heading then
  // falls back to the number-based name, and the smaller second line is dropped so that the name
  // isn't shown twice.
  const alias = card.alias?.trim();
  const ending = getGiftCardName({ giftCardNumber });
  // Compares with undefined, since a balance of 0 is known and deserves its time too. The result
  // is false, undefined or a sentence, and React draws nothing for the first two.
  const reading = balance !== undefined && getReadingText(card);
  return (
    <View style={styles.card}>
      <Text style={textStyles.heading}>{alias || ending}</Text>
      {alias ? <Text style={textStyles.small}>{ending}</Text> : null}
      <View style={styles.balance}>
        {balance === undefined ? (
          <Text style={textStyles.title}>Balance unknown</Text>
        ) : (
          <Text style={textStyles.display}>{formatCurrency(balance)}</Text>
        )}
        {isLoading ? (
          <ActivityIndicator style={styles.refresh} color={colors.red} accessibilityLabel="Loading" />
        ) : (
          <IconButton
            source="refresh"
            color={colors.heavyMetal}
            accessibilityLabel="Read the balance again"
            onPress={() => dispatch(getBalanceDetailsAction(giftCardID))}
            style={styles.refresh}
          />
        )}
      </View>
      {reading && <Text style={textStyles.small}>{reading}</Text>}
      {!fdcGiftCardID && <Text style={textStyles.small}>This card can not be reloaded.</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  balance: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  refresh: { width: touchSize, height: touchSize },
});
