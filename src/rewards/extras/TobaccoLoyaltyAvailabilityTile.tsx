/*
 * Shows a button with a count that leads to the age-restricted offers, and nothing at all where
 * these are not accessible. The outer component reads the access flag and the selected store, and
 * reports the view once after a delay. The inner one exists only while access is open and handles
 * the tap.
 */
import { StyleSheet } from 'react-native';
import { Counter } from '#/common/buttons/Counter';
import { PanelButton } from '#/common/buttons/PanelButton';
import { useOnce } from '#/common/hooks/useOnce';
import { useStable } from '#/common/hooks/useStable';
import { colors } from '#/foundation/colors';
import { DelayValue } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { scaledSize } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { toTobaccoRewards } from '#/state/actions/tobacco/ways';
import { trackComponentTap } from '#/state/analytics/interactions';
import {
  trackWhenUserTapsViewTobaccoBonusOffers,
  trackWhenUserViewTobaccoBonusOffers,
} from '#/state/analytics/tobacco';
import { EventHeaderTags, REWARDS_LANDING } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

function TobaccoLoyaltyAvailabilityTile({ storeNumber }: { storeNumber?: string }) {
  const dispatch = useAppDispatch();
  const count = useAppSelector(state => state.rewards.availableTobaccoOffersAndExtrasCount);

  // Sends the tap to analytics twice, once as a tobacco event with the store number and once as a
  // general component tap, with the navigation in between.
  const open = () => {
    trackWhenUserTapsViewTobaccoBonusOffers({ storeNumber });
    dispatch(toTobaccoRewards(storeNumber));
    trackComponentTap({
      component_type: EventHeaderTags.BUTTON,
      component_label: 'view age restricted extras and bonus offers',
      firebaseScreen: REWARDS_LANDING,
    });
  };
  return (
    <PanelButton
      style={styles.button}
      containerStyle={styles.content}
      hasTextContent={false}
      onPress={open}
      testID="view_tobacco_bonus_offers"
    >
      <Text style={styles.label} numberOfLines={2}>
        View Age Restricted Extras & Bonus Offers
      </Text>
      <Counter count={count} size={22} color={colors.white} textStyle={styles.count} />
    </PanelButton>
  );
}

/** Leads adults to the offers of the age-restricted programme, where it is open to them. */
export function TobaccoLoyaltyAvailabilityTileView() {
  const isOpen = useAppSelector(state => state.tobaccoLoyalty.isTobaccoOffersAccessible);
  // Stays undefined while no store is selected; the button still works and passes that on.
  const storeNumber = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore?.storeNumber);
  const tellView = useStable(() => trackWhenUserViewTobaccoBonusOffers({ storeNumber }));
  // The flag is read a single time, so an entry that opens later is shown but not reported as
  // seen. This has to stay in the outer component: the inner one mounts whenever access opens, and
  // would report late arrivals too.
  useOnce(() => {
    // Whoever has gone on by then has seen it too.
    if (isOpen) setTimeout(tellView, DelayValue.TWO_SECOND);
  });
  // The hooks above run whether or not access is open, as hooks must; only the drawing depends on
  // it.
  return isOpen ? <TobaccoLoyaltyAvailabilityTile storeNumber={storeNumber} /> : null;
}

/**
 * The label may shrink and wrap to two lines, which leaves room for the counter beside it.
 */
const styles = StyleSheet.create({
  button: { height: 48, marginHorizontal: sideMargin },
  content: { gap: 8 },
  label: {
    ...textStyles.small,
    ...font(Weights.Bold),
    flexShrink: 1,
    fontSize: scaledSize(14),
    textAlign: 'center',
    color: colors.white,
  },
  count: { color: colors.red },
});
