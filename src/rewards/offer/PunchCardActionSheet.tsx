/*
 * Shows one punch card in a bottom sheet, with its progress, its end date and up to two ways to
 * earn the next punch. Opening it reports one view to analytics. Both ways first report the tap,
 * then close the sheet and only then lead on, to the customer's cards or to the place that
 * openExtraInApp picks for the card. The redemption channels decide which of the two are offered.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { FuelStrip } from '#/common/offers/ExtraTile';
import { openExtraInApp } from '#/common/offers/extraDestination';
import { ExtraRedemption, getInAppText } from '#/common/offers/footers';
import { PictureFrame } from '#/common/offers/OfferPicture';
import { OfferSheet } from '#/common/offers/OfferSheet';
import { PunchTracker } from '#/common/offers/PunchTracker';
import { colors } from '#/foundation/colors';
import { RewardExtraDisclaimerType, RewardExtrasCategory } from '#/foundation/constants';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import { closeActionSheetModalAction } from '#/state/actions/app/modal';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { toMyCards } from '#/state/actions/rewards/ways';
import { trackComponentTap } from '#/state/analytics/interactions';
import {
  trackPunchCardInAppButtonTap,
  trackPunchCardModalView,
  trackPunchCardScanRewardsCardInStoreTap,
} from '#/state/analytics/punchCards';
import { REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { isInAppStoreExtrasReward, isInStoreExtrasReward } from '#/state/reducers/rewards/offerRules';
import { describeCard, describeShownCard } from '../punchCard';

/** How far a punch card is, and where the next punch comes from. */
export function PunchCardActionSheet({ rewardExtra }: { rewardExtra: RewardExtra }) {
  const dispatch = useAppDispatch();
  const { imageUrl, endDate, redemptionChannels } = rewardExtra;
  // Decides the button's text and the events. The strip on the picture goes by disclaimerType
  // instead, so the two can differ on one card.
  const isForFuel = rewardExtra.extrasCategory === RewardExtrasCategory.FUEL;
  // An effect event sees the card of the latest render without being a dependency. That lets the
  // effect below keep its empty list, so a card that changes while the sheet is open isn't
  // reported as a second view.
  const trackView = useEffectEvent(() => trackPunchCardModalView(describeShownCard(rewardExtra)));
  useEffect(() => trackView(), []);

  const close = () => dispatch(closeActionSheetModalAction());
  useOwnBack(close);

  function scanInStore() {
    trackPunchCardScanRewardsCardInStoreTap(describeCard(rewardExtra));
    // Closes before the next dispatch, so the sheet is on its way out when the cards are asked
    // for.
    close();
    dispatch(toMyCards);
  }
  function orderInApp() {
    trackComponentTap({
      component_type: 'overlay button',
      component_label: getInAppText(isForFuel),
      reward_type: 'punch_card',
      firebaseScreen: REWARDS_LANDING,
    });
    // A card that isn't for fuel sends two events for one tap: the general one above, labelled
    // with the button's text, and this one with a fixed label. A fuel card sends the first alone.
    if (!isForFuel) {
      trackPunchCardInAppButtonTap({ ...describeCard(rewardExtra), componentLabel: 'Shop and Order In-App' });
    }
    close();
    openExtraInApp(rewardExtra);
  }
  // A channel that the card lacks hands undefined to ExtraRedemption in place of a press. A card
  // without an end date puts a falsy entry into the notes instead of a text.
  return (
    <OfferSheet
      ground={colors.everydayMintTeal}
      picture={
        <View>
          <PictureFrame url={imageUrl} />
          {rewardExtra.disclaimerType === RewardExtraDisclaimerType.FUEL && <FuelStrip />}
        </View>
      }
      title={rewardExtra.extrasDisplayName}
      description={rewardExtra.extrasOverlayDescription}
      descriptionLines={0}
      notes={[endDate && `Complete by ${getBonusOfferUpdatedDateWithFormat(endDate, 'M/D/YY')}`]}
      tracker={
        <PunchTracker
          totalPunches={rewardExtra.totalPunchesCount}
          completedPunches={rewardExtra.currentPunchesCount}
          itemSize={33}
          itemSpacing={15}
          rowSpacing={12}
          color={colors.everydayTeal}
          containerStyle={styles.punches}
        />
      }
      disclaimer={rewardExtra.description}
      onClose={close}
    >
      <ExtraRedemption
        onScanInStore={isInStoreExtrasReward(redemptionChannels) ? scanInStore : undefined}
        onOrderInApp={isInAppStoreExtrasReward(redemptionChannels) ? orderInApp : undefined}
        isForFuel={isForFuel}
      />
    </OfferSheet>
  );
}

const styles = StyleSheet.create({ punches: { marginTop: 8, alignItems: 'center' } });
