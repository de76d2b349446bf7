/*
 * Shows the customer's tobacco store with its offers, or asks for a store while none is selected.
 * Both cases lead to the same store list, but each records its own events first. The selection is
 * read from the state, so a new choice redraws the page.
 */
import { PageFace } from '#/common/faces/PageFace';
import type { ScreenProps } from '#/router/types';
import * as events from '#/state/analytics/tobacco';
import { useAppSelector } from '#/state/hooks';
import { SelectedTobaccoRewardStoreAddressTileView } from './SelectedStore';
import { describeStore, StoreOffers } from './StoreOffers';

/**
 * The fixed key names one route, so navigating here repeatedly doesn't stack up further lists.
 */
const toStoreList = {
  routeName: 'TobaccoRewardStoresList',
  key: 'TobaccoRewardStoresList-change',
  params: { isOverOffers: true },
} as const;

/** The customer's store with its offers, and the way to another one. */
export function ChosenStore({ navigation }: ScreenProps) {
  const store = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore);
  const chooseStore = () => navigation.navigate(toStoreList);
  function changeStore() {
    events.trackWhenUserTapChnagesStoreTop(describeStore(store));
    events.trackWhenUserTapChangeStoreTopLink();
    chooseStore();
  }
  // Runs only while no store is selected, so describeStore has to cope with an undefined one.
  function chooseFirstStore() {
    events.trackWhenUserTapChnagesStoreNoBonusOffer(describeStore(store));
    chooseStore();
  }
  if (!store) {
    return (
      <PageFace
        picture="store"
        title="Which store is yours?"
        text="Each store has its own offers for adults."
        button={{ text: 'Select a Store', onPress: chooseFirstStore, testID: 'change_tobacco_reward_store_bttn' }}
      />
    );
  }
  // The tile's change link has the same testID as the button above; the two are never drawn
  // together.
  return (
    <>
      <SelectedTobaccoRewardStoreAddressTileView store={store} onChange={changeStore} />
      <StoreOffers store={store} navigation={navigation} />
    </>
  );
}
