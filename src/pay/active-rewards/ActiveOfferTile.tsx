/*
 * Draws one activated offer as a tile with two states, and `isScannable` decides between them at
 * each render. While the offer is good, the tile shows its barcode, a countdown and the time of
 * expiry; after that it turns grey and says that the reward is no longer valid. The tile keeps no
 * state itself: the end of the countdown and the refresh button both dispatch to the store. The
 * link to the details stays in both states.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { WordLink } from '#/common/buttons/WordLink';
import { useClock } from '#/common/hooks/useClock';
import { ActiveRewardRedemptionExpiryTimer } from '#/common/offers/ActiveRewardRedemptionExpiryTimer';
import { Celebration } from '#/common/offers/Celebration';
import { OfferBarcode } from '#/common/offers/OfferBarcode';
import { OfferPicture } from '#/common/offers/OfferPicture';
import { OfferTag } from '#/common/offers/OfferTag';
import { colors } from '#/foundation/colors';
import { OfferCouponRedemptionType } from '#/foundation/constants';
import { getActivatedTimer } from '#/foundation/dateUtils';
import { useDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openModalAction } from '#/state/actions/app/modal';
import {
  getRewardCouponStatusAction,
  type RedeemedOffer,
  setRedeemedRewardTimerStatusAction,
} from '#/state/actions/rewards/rewards';
import { trackActiveOfferDetailAction, trackActiveOfferRefreshAction } from '#/state/analytics/redemption';
import { useAppDispatch, useIsOnline } from '#/state/hooks';
import { isScannable } from '#/state/reducers/rewards/redeemedOffers';

/** What the carousel and the tile take of the window beside a barcode. */
const MARGINS = 120;

/** One activated offer, for as long as a register takes it, and a while after. */
export function ActiveOfferTile({ offer }: { offer: RedeemedOffer }) {
  const dispatch = useAppDispatch();
  const isOnline = useIsOnline();
  // The bars get what is left of the window: on a device 390 wide that is 390 - 120 = 270.
  const barcodeWidth = useDeviceWidth() - MARGINS;
  // The result isn't used. The call is there to draw the tile again as time passes, since
  // `isScannable` is asked during the render and the offer itself needn't change when its time
  // runs out.
  useClock();
  // Asked once per render, so that barcode, tag, colour and refresh button can't disagree.
  const isGood = isScannable(offer);
  const { title, barcode, couponRedemptionType, redemptionExpirationTime } = offer;

  function showDetails() {
    trackActiveOfferDetailAction(offer);
    dispatch(
      openModalAction(
        'REWARD_OFFER_DETAILS_INFORMATION_MODAL',
        { redeemedOffer: offer },
        { hasDismissButton: false, hasBlurredBackground: true },
      ),
    );
  }
  /** Only the gateway knows whether a register has taken it. */
  function check() {
    // Tracked before the request, so it counts the press whatever the gateway answers.
    trackActiveOfferRefreshAction(offer);
    // The action takes a list, hence the array of one. The option sets this check apart from the
    // one that the pay screen makes for its coupons on focus, which passes no options.
    dispatch(getRewardCouponStatusAction([offer], { isSingleRewardCouponStatusCheck: true }));
  }

  // The refresh button needs three things at once: an offer that is still good, a network, and a
  // coupon for single use. An evergreen offer therefore has no such button, even online.
  return (
    <View style={[styles.tile, !isGood && styles.over]}>
      {isGood && <Celebration />}
      <View style={styles.head}>
        <OfferPicture offer={offer} height={70} />
        <View style={styles.names}>
          <OfferTag offer={offer} state={isGood ? undefined : 'over'} />
          <Text style={styles.title} numberOfLines={3}>
            {title}
          </Text>
        </View>
        {isGood && isOnline && couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE && (
          <IconButton
            source="refresh"
            color={colors.heavyMetal}
            pressedColor={colors.gray}
            accessibilityLabel="Check whether it was scanned"
            style={styles.refresh}
            onPress={check}
            testID="refresh_offer_bttn"
          />
        )}
      </View>
      {isGood ? (
        <View style={styles.scan}>
          <OfferBarcode barcode={barcode} height={54} width={barcodeWidth} />
          <ActiveRewardRedemptionExpiryTimer
            redeemedOffer={offer}
            onTimerExpiry={() => dispatch(setRedeemedRewardTimerStatusAction(offer))}
          />
          <Text style={styles.end}>{`Expires ${getActivatedTimer(redemptionExpirationTime)}`}</Text>
        </View>
      ) : (
        <Text style={styles.overText}>This reward is no longer valid.</Text>
      )}
      <WordLink
        style={styles.details}
        color={colors.heavyMetal}
        pressedColor={colors.gray}
        onPress={showDetails}
        testID="offer_details_bttn"
      >
        OFFER DETAILS
      </WordLink>
    </View>
  );
}

/**
 * `over` holds nothing but a background: it follows `tile` in the style list, and the later style
 * wins, so grey replaces blue.
 */
const styles = StyleSheet.create({
  tile: { marginHorizontal: 6, padding: 16, borderRadius: cardRadius, backgroundColor: colors.blizzardBlue },
  over: { backgroundColor: colors.lightGray },
  head: { flexDirection: 'row', alignItems: 'center', gap },
  names: { flex: 1, alignItems: 'flex-start', gap: 6 },
  title: textStyles.heading,
  // First of all it is held up to a register.
  scan: {
    alignItems: 'center',
    gap: 8,
    marginTop: gap,
    paddingVertical: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  end: textStyles.small,
  overText: { ...textStyles.heading, marginTop: 20, textAlign: 'center' },
  details: { alignSelf: 'center', marginBottom: -8 },
  refresh: { alignSelf: 'flex-start', width: touchSize, height: touchSize, marginTop: -10, marginRight: -10 },
});
