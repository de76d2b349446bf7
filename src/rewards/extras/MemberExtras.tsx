/*
 * Draws the row of member extras, choosing a punch card tile or an ordinary one for each, or a box
 * that tells why there are none. Extras come from the rewards state; opening an ordinary one
 * dispatches its details sheet and reports the tap, while punch cards go through usePunchCards. An
 * empty list has three meanings, told apart by the text: none exist, still loading, or not loaded.
 */
import { View } from 'react-native';
import { ExtrasRow } from '#/common/offers/ExtrasRow';
import { ExtraTile } from '#/common/offers/ExtraTile';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { OffersHeading, toolTipMemberInfo } from '#/common/offers/OffersHeading';
import { RewardExtraDisclaimerType } from '#/foundation/constants';
import { getImageFileName } from '#/foundation/homeOrderHelpers';
import { getRewardsAction, type RewardExtra } from '#/state/actions/rewards/rewards';
import { extrasOfferDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { trackComponentTap } from '#/state/analytics/interactions';
import { REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { ExtrasPunchCardTile } from './ExtrasPunchCardTile';
import { usePunchCards } from './usePunchCards';

const hasFuelNote = ({ disclaimerType }: RewardExtra) => disclaimerType === RewardExtraDisclaimerType.FUEL;

/** All of a row are as high as the one with the most to say, and at least so high. */
const HEIGHT = 192;
const HEIGHT_WITH_NOTE = 214;
/**
 * One extra with a fuel note raises the minimum for the whole row, from 192 to 214, so that tiles
 * with and without the strip line up.
 */
const getExtrasListHeight = (extras: readonly RewardExtra[]) => (extras.some(hasFuelNote) ? HEIGHT_WITH_NOTE : HEIGHT);

/**
 * One tap sends two events: the first describes the tile, the second names the section.
 */
function trackExtra({ name, imageUrl }: RewardExtra) {
  trackComponentTap({
    component_type: 'extras tile',
    image_name: name ?? '',
    image_url: getImageFileName(imageUrl),
    firebaseScreen: REWARDS_LANDING,
  });
  trackComponentTap({ component_label: 'Extras & Bonus Offers', firebaseScreen: REWARDS_LANDING });
}

/**
 * These texts also serve as states: the component compares against them to decide on the count,
 * the retry button and the height of the box.
 */
const NONE = 'No extras at this time. Check back soon!';
const NOT_LOADED = 'We couldn’t load your extras.';

/** What the phone keeps of the last answer lacks the extras: that there are none, only a new one can say. */
function noExtrasText({ answer, isLoading }: RootState['rewards']) {
  // An empty array is truthy, so an answer with no extras in it counts as "none"; only a missing
  // list falls through to loading or failure.
  if (answer?.rewardsResponse?.extras) return NONE;
  return isLoading ? 'Looking for your extras …' : NOT_LOADED;
}

/** Savings, more points and punch cards. */
export function MemberExtras() {
  const dispatch = useAppDispatch();
  const extras = useAppSelector(state => state.rewards.rewardExtras);
  const noExtras = useAppSelector(state => noExtrasText(state.rewards));
  const { openCard, activateCard } = usePunchCards();
  const minHeight = getExtrasListHeight(extras);
  // While this holds, the heading gets no count instead of a misleading 0, and the box takes the
  // height of the tallest minimum, so the page shifts less when tiles replace it.
  const mayStillCome = extras.length === 0 && noExtras !== NONE;

  // Offered only after a failed load, not while loading or when there are known to be no extras.
  const retry = () => dispatch(getRewardsAction(true, true, true));
  const openExtra = (rewardExtra: RewardExtra) => {
    dispatch(extrasOfferDetailsActionSheetModalAction({ rewardExtra }));
    trackExtra(rewardExtra);
  };
  return (
    <View>
      <OffersHeading title="Member Extras" info={toolTipMemberInfo} count={mayStillCome ? undefined : extras.length} />
      {extras.length === 0 ? (
        <NoOffersBox
          text={noExtras}
          onRetry={noExtras === NOT_LOADED ? retry : undefined}
          minHeight={mayStillCome ? HEIGHT_WITH_NOTE : undefined}
        />
      ) : (
        <ExtrasRow
          extras={extras}
          draw={extra =>
            extra.isPunchedCard ? (
              <ExtrasPunchCardTile extra={extra} onPress={openCard} onActivate={activateCard} style={{ minHeight }} />
            ) : (
              <ExtraTile extra={extra} onPress={openExtra} style={{ minHeight }} />
            )
          }
        />
      )}
    </View>
  );
}
