/*
 * Shows one extra in an OfferSheet and offers to use it in the store, in the app or both,
 * depending on its redemption channels. Each way first closes what lies over the screen, then
 * moves the customer on, and reports the tap last. What the sheet shows comes from the prop; the
 * store only adds the customer's id for the reports.
 */
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { openExtraInApp } from '#/common/offers/extraDestination';
import { ExtraRedemption, getInAppText } from '#/common/offers/footers';
import { PictureFrame } from '#/common/offers/OfferPicture';
import { OfferSheet } from '#/common/offers/OfferSheet';
import { colors } from '#/foundation/colors';
import { RewardExtrasCategory, RewardExtrasType } from '#/foundation/constants';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { closeActionSheetModalAction, closeModalAction } from '#/state/actions/app/modal';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { toMyCards } from '#/state/actions/rewards/ways';
import { trackComponentTap } from '#/state/analytics/interactions';
import { REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isInAppStoreExtrasReward, isInStoreExtrasReward } from '#/state/reducers/rewards/offerRules';

type Props = {
  /** `isAgeRestrictred` stands on the extras of the programme for adults. */
  rewardExtra: RewardExtra & { isAgeRestrictred?: boolean };
};

/**
 * The age flag is asked first and wins: a restricted extra gets extraLightBlueShade even if its
 * category is TOBACCO. Without the flag, either the SAVING type or the TOBACCO category is enough
 * for blizzardBlue, and whatever remains gets goldenBrown.
 */
function getGround({ isAgeRestrictred, extrasCategory, extrasType }: Props['rewardExtra']) {
  if (isAgeRestrictred) return colors.extraLightBlueShade;
  const isSaving = extrasType === RewardExtrasType.SAVING || extrasCategory === RewardExtrasCategory.TOBACCO;
  return isSaving ? colors.blizzardBlue : colors.goldenBrown;
}

/** What a member gets besides the offers: with the card at the register, or in the app. */
export function ExtrasOffersActionSheet({ rewardExtra }: Props) {
  const dispatch = useAppDispatch();
  // The fallback keeps the id in the reports a string while the store has none.
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId ?? '');
  const { extrasCategory, isAgeRestrictred, redemptionChannels, endDate } = rewardExtra;
  const isForFuel = extrasCategory === RewardExtrasCategory.FUEL;

  const close = () => dispatch(closeActionSheetModalAction());
  useOwnBack(close);
  // The sheet's own close button ends only the sheet. A way that leads elsewhere closes the modal
  // as well, so that neither stays above the next screen.
  const leave = () => {
    dispatch(closeModalAction());
    close();
  };

  function scanInStore() {
    leave();
    dispatch(toMyCards);
    // An age-restricted extra is reported under a screen of its own and without a reward_type, so
    // its taps can be told apart from those on other extras. The customer's id goes with both
    // forms.
    trackComponentTap({
      ...(isAgeRestrictred
        ? {
            component_type: 'button',
            component_label: 'scan rewards card in-store',
            firebaseScreen: 'Tobacco Bonus Offers',
          }
        : {
            component_type: 'overlay button',
            component_label: 'Scan Rewards Card In-Store',
            reward_type: 'extras',
            firebaseScreen: REWARDS_LANDING,
          }),
      alt_customer_id: altCustomerId,
    });
  }
  // The label in the report depends on isForFuel, the same flag that ExtraRedemption gets.
  function openInApp() {
    leave();
    openExtraInApp(rewardExtra);
    trackComponentTap({
      component_type: 'overlay button',
      component_label: getInAppText(isForFuel),
      reward_type: 'extras',
      alt_customer_id: altCustomerId,
      firebaseScreen: REWARDS_LANDING,
    });
  }

  // An extra without an endDate gets no "Valid thru" note. A channel that the extra lacks is
  // passed on as undefined instead of a handler, and an extra with both channels gets both
  // handlers.
  return (
    <OfferSheet
      ground={getGround(rewardExtra)}
      picture={<PictureFrame url={rewardExtra.imageUrl} />}
      title={rewardExtra.extrasDisplayName}
      description={rewardExtra.extrasOverlayDescription}
      notes={[endDate && `Valid thru ${getBonusOfferUpdatedDateWithFormat(endDate, 'MM/DD/YY')}`]}
      disclaimer={rewardExtra.description}
      onClose={close}
    >
      <ExtraRedemption
        onScanInStore={isInStoreExtrasReward(redemptionChannels) ? scanInStore : undefined}
        onOrderInApp={isInAppStoreExtrasReward(redemptionChannels) ? openInApp : undefined}
        isForFuel={isForFuel}
      />
    </OfferSheet>
  );
}
