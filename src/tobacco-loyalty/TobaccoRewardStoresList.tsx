import { BackButton } from '#/common/buttons/BackButton';
import { StorePicker } from '#/common/stores/StorePicker';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import {
  clearTobaccoRewardStoresAction,
  getTobaccoRewardStoresAction,
  setSelectedTobaccoRewardStoreAction,
} from '#/state/actions/tobacco/tobacco';
import type { TobaccoRewardStore } from '#/state/actions/tobacco/tobaccoStore';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AdultsOnly } from './AdultsOnly';

/** Each store has its own offers for adults. */
export function TobaccoRewardStoresListScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { tobaccoLoyaltyStores, isSearchingStores, searchError } = useAppSelector(state => state.tobaccoLoyalty);
  const deviceCoordinates = useAppSelector(state => state.deviceSettings.deviceCoordinates);
  const choose = (store: TobaccoRewardStore) => {
    dispatch(setSelectedTobaccoRewardStoreAction(store, deviceCoordinates));
    if (navigation.getParam('isOverOffers', false)) return navigation.goBack();
    // Nobody comes back to this list: the offers lead to another one.
    navigation.replace(to('TobaccoRewardsStore'));
  };
  return (
    <AdultsOnly>
      <StorePicker
        navigation={navigation}
        stores={tobaccoLoyaltyStores}
        isLoading={isSearchingStores}
        error={searchError}
        onSearch={place => dispatch(getTobaccoRewardStoresAction(place))}
        onClear={() => dispatch(clearTobaccoRewardStoresAction())}
        onChoose={choose}
        caughtIn="onSuggestedPlacePress(): tobacco reward stores"
        firstTitle="Find the offers near you"
        placeholderText="Street address, city, or zip code"
      />
    </AdultsOnly>
  );
}

TobaccoRewardStoresListScreen.navigationOptions = {
  title: 'Select a Store to View Offers',
  headerLeft: <BackButton />,
} satisfies ScreenOptions;
