/*
 * Holds the buttons that end the dialogs about offers: for using an offer in the store, in the app
 * or at the pump, for earning more points, and for extras. None of them navigates or keeps state;
 * they draw `DialogAnswers` and pass a press on to the handler they were given. Where two ways
 * stand together, the store's is the `MainAnswer` and the app's the `OtherAnswer`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Offer } from '#/state/actions/rewards/rewards';
import { WordLink } from '../buttons/WordLink';
import { DialogAnswers, MainAnswer, OtherAnswer } from '../modal/dialogParts';

/**
 * Kept apart so that the footer with both ways can take `InStore & InApp`, and the others just the
 * handler they call.
 */
type InStore = { onRedeemInStorePress: () => void };
type InApp = { onAddToMobileOrderPress: () => void };

export const InStoreAndInAppRedemption = ({ onRedeemInStorePress, onAddToMobileOrderPress }: InStore & InApp) => (
  <DialogAnswers>
    <MainAnswer onPress={onRedeemInStorePress} testID="redeem-in-store-bttn">
      Redeem In-Store
    </MainAnswer>
    <OtherAnswer onPress={onAddToMobileOrderPress} testID="add-to-mobile-order-bttn">
      Add to Mobile Order
    </OtherAnswer>
  </DialogAnswers>
);

export const InStoreOnlyRedemption = ({ onRedeemInStorePress }: InStore) => (
  <DialogAnswers>
    <MainAnswer onPress={onRedeemInStorePress} testID="redeem-in-store-bttn">
      Redeem In-Store
    </MainAnswer>
  </DialogAnswers>
);

/**
 * Alone, the order button is the main answer. Its test ID is `redeem-in-app-bttn` here, not the
 * `add-to-mobile-order-bttn` it has beside the store button, though the label is the same.
 */
export const InAppOnlyRedemption = ({ onAddToMobileOrderPress }: InApp) => (
  <DialogAnswers>
    <MainAnswer onPress={onAddToMobileOrderPress} testID="redeem-in-app-bttn">
      Add to Mobile Order
    </MainAnswer>
  </DialogAnswers>
);

export const ClaimFuelOffer = ({ onClaimFuelOfferPress }: { onClaimFuelOfferPress: () => void }) => (
  <DialogAnswers>
    <MainAnswer onPress={onClaimFuelOfferPress} testID="claim-bttn">
      Claim for In-App Fueling
    </MainAnswer>
  </DialogAnswers>
);

type WayToPoints = { title: string; onPress: () => void };

/** For who has too few points: the next order brings some. */
export const ActionSheetModalOrderingFooter = ({
  title,
  onPress,
  aboutRewardOnPress,
}: WayToPoints & { aboutRewardOnPress: () => void }) => (
  <DialogAnswers>
    <Text style={styles.prompt}>Earn more points now!</Text>
    <MainAnswer onPress={onPress} testID="redeem-in-app-bttn">
      {title}
    </MainAnswer>
    <WordLink style={styles.link} color={colors.charcoal} pressedColor={colors.gray} onPress={aboutRewardOnPress}>
      ABOUT REWARDS
    </WordLink>
  </DialogAnswers>
);

type FuelFooterProps = WayToPoints & { isFuelOfferSelected: boolean; offer: Pick<Offer, 'isFuelOfferClaimed'> };

/**
 * The limit is named only when a fuel offer is selected and `offer` itself isn't claimed. In the
 * other three combinations the prompt speaks of missing points.
 */
export const ActionSheetModalFuelFooter = ({ title, onPress, isFuelOfferSelected, offer }: FuelFooterProps) => (
  <DialogAnswers>
    <Text style={styles.prompt}>
      {isFuelOfferSelected && !offer.isFuelOfferClaimed ? (
        <>
          <Text style={styles.plain}>You already claimed a reward for fuel.</Text> Limit (1) per fuel transaction.
        </>
      ) : (
        'Earn more points now to unlock this reward.'
      )}
    </Text>
    <MainAnswer onPress={onPress} testID="redeem-in-app-bttn">
      {title}
    </MainAnswer>
  </DialogAnswers>
);

/** At the pump the app does something else than in the shop. */
export const getInAppText = (isForFuel: boolean) => (isForFuel ? 'Activate Pump In-App' : 'Shop & Order In-App');

type ExtraFooterProps = {
  /** Each way only where the extra can be used so. */
  onScanInStore?: () => void;
  onOrderInApp?: () => void;
  isForFuel: boolean;
};

/** A member's extra comes by itself: with the card at the register, or with the next order. */
export const ExtraRedemption = ({ onScanInStore, onOrderInApp, isForFuel }: ExtraFooterProps) => {
  // The in-app way leads when it is the only one. The name needs its capital letter, since JSX
  // takes a lowercase tag for a built-in element.
  const InAppAnswer = onScanInStore ? OtherAnswer : MainAnswer;
  // With neither handler no button is drawn, yet `DialogAnswers` stays and gets the `empty` style.
  return (
    <DialogAnswers style={!onScanInStore && !onOrderInApp && styles.empty}>
      {onScanInStore && (
        <MainAnswer onPress={onScanInStore} testID="extra-in-store-bttn">
          Scan Rewards Card In-Store
        </MainAnswer>
      )}
      {onOrderInApp && (
        <InAppAnswer onPress={onOrderInApp} testID="redeem-in-app-bttn">
          {getInAppText(isForFuel)}
        </InAppAnswer>
      )}
    </DialogAnswers>
  );
};

/**
 * The negative margin of `link` takes back one `gap` of the space under it.
 */
const styles = StyleSheet.create({
  prompt: { ...textStyles.heading, textAlign: 'center' },
  plain: font(Weights.Regular),
  link: { alignSelf: 'center', marginBottom: -gap },
  empty: { marginHorizontal: sideMargin, marginTop: 0 },
});
