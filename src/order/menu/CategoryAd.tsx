/*
 * Chooses between three outcomes for the top of a category page: a fixed notice for pizza, an ad
 * placed by category and store, or nothing. Both kinds go through the same ad view, and a press on
 * either dispatches the same action.
 */
import { StyleSheet, View } from 'react-native';
import { ApplicationAdView } from '#/common/pictures/ApplicationAd';
import { PIZZA_URL, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { isPizzaCategoryExceptPersonalPizza } from '#/foundation/menuRules';
import { sideMargin } from '#/foundation/scale';
import { tapMenuRetailMediaAdAction } from '#/state/actions/menu/retailMedia';
import {
  categoryHasRetailMediaAdsConfigured,
  getDefaultRetailMediaAd,
  type RetailMediaAd,
} from '#/state/actions/menu/retailMediaRecord';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * The title comes after the spread, so it replaces the one of the default ad, while the other
 * fields stay.
 */
const pizzaNotice = {
  ...getDefaultRetailMediaAd(PIZZA_URL),
  title: 'Pizza is baked when you order it, so it takes a little longer',
};

/** The ad of a category, if it is one of those that have any. Whoever looks for pizza learns that it takes its time. */
export function CategoryAd({ name, storeNumber }: { name: string; storeNumber?: string | null }) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const follow = (ad: RetailMediaAd) => dispatch(tapMenuRetailMediaAdAction(ad));

  // Pizza is asked about first, so its notice wins even where ads are configured for that
  // category. This return has to stay below the hooks, which must run in the same order on each
  // render.
  if (isPizzaCategoryExceptPersonalPizza(name)) {
    return (
      <View style={styles.place}>
        <ApplicationAdView
          retailMediaAdPlacement={RetailMediaAdPlacementSpot.DEFAULT}
          defaultRetailMediaAd={pizzaNotice}
          onRetailMediaAdPress={follow}
        />
      </View>
    );
  }
  // Here the category and the store go along to the ad view; the pizza notice needs neither.
  return categoryHasRetailMediaAdsConfigured(name, preferences) ? (
    <View style={styles.place}>
      <ApplicationAdView
        retailMediaAdPlacement={RetailMediaAdPlacementSpot.MENU_SUBCATEGORY}
        retailMediaAdPlacementCategory={name}
        retailMediaAdStoreNumber={storeNumber}
        onRetailMediaAdPress={follow}
      />
    </View>
  ) : null;
}

const styles = StyleSheet.create({ place: { paddingHorizontal: sideMargin } });
