import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from 'react-redux';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { useAddOne } from '#/common/order/useAddOne';
import { itemAddedToBag } from '#/foundation/bagEvents';
import type { AppAction } from '#/state/actions';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import { closeActionSheetModalAction, closeModalAction } from '#/state/actions/app/modal';
import { clearProductGroupDetailsAction } from '#/state/actions/bag/itemClearing';
import { toBag, toMenu } from '#/state/actions/bag/ways';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { findInMenu, namesOf } from '#/state/actions/menu/menuPaths';
import { isMenuCategory, type MenuEntry, type MenuItem } from '#/state/actions/menu/menuRecord';
import { addComplexRecommendedItemAction } from '#/state/actions/session/session';
import { trackWhenUserTapOnRecommendedProduct } from '#/state/analytics/bag';
import { getDeliveryMethod } from '#/state/analytics/pickup';
import { MENU_ITEM_DETAIL_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { canOpenCategories } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';
import { type Added, AddedToBag } from './AddedToBag';
import { getOffers, trackOfferAdded } from './offers';
import { useWishes } from './useWishes';

type Props = {
  ref?: Ref<DialogHandle>;
  added: Added;
  /** Without it the sheet only covers the wait, and the bag follows. */
  shouldShowMiniBag: boolean;
  /** Forgets what was being put together, once the customer has gone on. */
  clear: () => AppAction;
  onGoToBag?: () => void;
  onOrderMore?: () => void;
};

/** The ways on from the sheet, which goes with whatever lies above it. */
function useWaysOn({ clear, onGoToBag, onOrderMore }: Props) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const leave = (way: AppAction) => {
    dispatch(closeModalAction());
    dispatch(closeActionSheetModalAction());
    dispatch(way);
    dispatch(clear());
    dispatch(clearProductGroupDetailsAction());
    dispatch(setTappedMenuItemAction());
  };
  return {
    goToBag() {
      onGoToBag?.();
      leave(toBag);
    },
    orderMore() {
      const needsMenu = !getState().menu.categories?.length;
      onOrderMore?.();
      leave(toMenu);
      if (needsMenu) dispatch(loadMenuAction(false));
    },
  };
}

/** What is sold as it is goes into the bag at once; the menu opens anything else, and asks for the age where it must. */
function useOfferPress(recommendationId: string, orderMore: () => void) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const { addItem, hasRoom } = useAddOne(MENU_ITEM_DETAIL_SCREEN);
  return (item: MenuEntry) => {
    if (!hasRoom() || isMenuCategory(item)) return;
    trackWhenUserTapOnRecommendedProduct(item.displayName ?? '');
    const state = getState();
    const isForEverybody = canOpenCategories(state, namesOf(findInMenu(item, state.menu.categories)?.path));
    if (!item.isPackagedItem || !isForEverybody) {
      dispatch(addComplexRecommendedItemAction(item));
      return orderMore();
    }
    const { deliveryMethod, orderSelectedStore } = state.orderSetup;
    const orderFulfillmentMethod = getDeliveryMethod(deliveryMethod);
    addItem(item, { recommendationId, orderFulfillmentMethod });
    trackOfferAdded({
      item,
      recommendationId,
      storeNumber: orderSelectedStore?.storeNumber ?? '',
      orderFulfillmentMethod,
      screenName: MENU_ITEM_DETAIL_SCREEN,
    });
  };
}

/** The one of the offers that went into the bag last. */
function useAddedOffer(items: readonly MenuItem[]) {
  const [offer, setOffer] = useState<MenuItem>();
  const take = useEffectEvent(({ menuItemId }: { menuItemId?: string | null }) => {
    const taken = items.find(item => item.menuItemId === menuItemId);
    if (taken) setOffer(taken);
  });
  useEffect(() => itemAddedToBag.add(added => take(added)).remove, []);
  return offer;
}

const describeOffer = ({ displayName, imageUrl, price }: MenuItem): Added => ({
  name: displayName ?? '',
  imageUrl,
  unitPrice: price ?? 0,
  quantity: 1,
});

/**
 * Stands in front of what is being added until the server has answered, and then shows what is in the bag. It adds nothing
 * itself, except what it recommends.
 */
export function AddedToBagSheet(props: Props) {
  const { ref, added, shouldShowMiniBag } = props;
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const { isAddingItemToOrder, error, miniBagRecommendedMenuItems } = useAppSelector(s => s.currentOrder);
  // Answers may still come for earlier changes: they say nothing of this item.
  const isWaiting = useWishes().length > 0;
  const isAdding = isAddingItemToOrder || isWaiting;
  const [recommendationId = '', offers = []] = getOffers(miniBagRecommendedMenuItems);
  const { goToBag, orderMore } = useWaysOn(props);
  const press = useOfferPress(recommendationId, orderMore);
  const offer = useAddedOffer(offers);
  const close = () => dispatch(closeActionSheetModalAction());
  useOwnBack(close);
  useDialogHandle(ref, {});

  const hasFailed = !isAdding && Boolean(error) && offers.length === 0;
  const isOver = !isAdding && (hasFailed || !shouldShowMiniBag);
  const end = useEffectEvent(() => {
    // The dialog that says what went wrong is there already, and stays.
    if (hasFailed) close();
    else goToBag();
  });
  useEffect(() => {
    if (isOver) end();
  }, [isOver]);

  if (isAdding || isOver) {
    return (
      <View style={[styles.wait, { height }]}>
        <LoadingCircle />
      </View>
    );
  }
  return (
    <AddedToBag
      added={offer ? describeOffer(offer) : added}
      offers={offers}
      onOfferPress={press}
      onGoToBag={goToBag}
      onOrderMore={orderMore}
    />
  );
}

const styles = StyleSheet.create({ wait: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' } });
