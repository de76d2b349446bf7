/*
 * Draws a pill that carries the price of an offer in points, or the words BONUS OFFER where
 * `isBonusOffer` says so. Either `state` turns the pill from red to gray, but only `locked` adds
 * the lock. The price comes through `getPriceText`, so an offer without a number of points shows a
 * dash and doesn't look free.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { isBonusOffer, type Offer } from '#/state/actions/rewards/rewards';
import { Icon } from '../pictures/Icon';
import { getPriceText } from './tileRules';

type Props = {
  offer: Pick<Offer, 'isBonusOffer' | 'points'>;
  /** Out of reach, or past its time. */
  state?: 'locked' | 'over';
};

/** What an offer costs; a bonus offer is a present. */
export const OfferTag = ({ offer, state }: Props) => (
  <View style={[styles.tag, state && styles.gray]}>
    {state === 'locked' && <Icon name="lock" size={14} color={colors.white} />}
    <Text style={styles.text}>{isBonusOffer(offer) ? 'BONUS OFFER' : `${getPriceText(offer.points)} PTS`}</Text>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: pillRadius,
    backgroundColor: colors.red,
  },
  gray: { backgroundColor: colors.boulder },
  text: { ...textStyles.small, ...font(Weights.Bold), color: colors.white },
});
