/*
 * Shows the tiles of one category and decides what a tap on each does. The screen first asks for
 * the category to show and falls back to another page if there is none. A tapped tile is reported,
 * then opened as a category, as an item for the bag, or as the filling of a combo's place. The
 * same page serves both the plain menu and a combo; the combo flag on the category switches the
 * way items open and takes quick add away.
 */
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { PageFace } from '#/common/faces/PageFace';
import { useOnce } from '#/common/hooks/useOnce';
import { useStable } from '#/common/hooks/useStable';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { ImageSize } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { gap } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import { getProductGroupDetailsAction, openItemAction } from '#/state/actions/items/itemLoading';
import { openCategoryAction, openMenuItemAction } from '#/state/actions/menu/menuOpening';
import { isMenuCategory, type MenuCategory, type MenuEntry, type MenuItem } from '#/state/actions/menu/menuRecord';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { segmentMenuCardTap } from '#/state/analytics/customerDataMenu';
import { trackComponentViewProductList, trackMenuSelection } from '#/state/analytics/menu';
import { MENU_FAMILY_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';
import { AgeRestriction } from './AgeRestriction';
import { CategoryAd } from './CategoryAd';
import { Heading } from './Heading';
import { MenuGone } from './MenuGone';
import { MenuGrid } from './MenuGrid';
import { useMenuScroll } from './menuScroll';
import { useQuickAdd } from './useQuickAdd';
import { type ShownCategory, useShownCategory } from './useShownCategory';
import { useSponsoredItems } from './useSponsoredItems';

type FamilyProps = ScreenProps & { category: ShownCategory };

/**
 * Returns the one handler that all tiles of the grid share. It sorts entries into categories and
 * items, and the helpers above the return do the rest.
 */
function useTilePress({ displayName: screenName, isComboSlot }: FamilyProps['category']) {
  const dispatch = useAppDispatch();
  // The store is read at the moment of a tap rather than through selectors, so the handler sees
  // current values and the page isn't drawn again when they change.
  const { getState } = useStore<RootState>();
  const { tellTap } = useSponsoredItems();

  const tellCard = (immediateCategory: string, cardName?: string) => {
    const { menu, orderSetup } = getState();
    segmentMenuCardTap({
      parentCategory: menu.parentSelectedCategoryName,
      fulfillmentMethod: getDeliveryMethod(orderSetup.deliveryMethod),
      screen: MENU_FAMILY_SCREEN,
      storeNumber: menu.storeNumber ?? undefined,
      immediateCategory,
      cardName,
    });
  };

  const openCategory = (category: MenuCategory) => {
    // The breadcrumb reads "Menu Family: SubCategories selected" for a category that has some
    // below it, and "Menu Family: selected" for one that goes straight to items.
    const kind = category.subcategories.length > 0 ? 'SubCategories ' : '';
    captureSentryBreadcrumb(`Menu Family: ${kind}selected`, USER_ACTION_BUTTON_CLICK);
    tellCard(getState().analyticsData.trackedMenuItem?.parentCategoryName ?? '', category.displayName);
    dispatch(openCategoryAction(category));
  };

  /** Fills the place of the combo. The combo itself had room in the bag. */
  const fillPlace = (item: MenuItem) => {
    // The opened item is read here, before anything is dispatched, because a product group needs
    // the item being edited as it stood at the tap.
    const { orderSetup, item: opened } = getState();
    const place = {
      storeNumber: orderSetup.orderSelectedStore?.storeNumber,
      deliveryMethod: orderSetup.deliveryMethod,
    };
    // Recorded before the details are asked for, so the tapped item is known while they load.
    dispatch(setTappedMenuItemAction(item));
    dispatch(
      item.isProductGroup
        ? getProductGroupDetailsAction({
            ...place,
            productGroupId: item.productGroupId,
            originalMenuItemForEdit: opened.menuItemForEdit,
          })
        : openItemAction(item, place),
    );
  };

  const openItem = (item: MenuItem) => {
    captureSentryBreadcrumb('Menu Family: Menu Item selected', USER_ACTION_BUTTON_CLICK);
    tellTap(item);
    // With a full bag the card tap isn't reported, though the breadcrumb and the sponsored tap
    // above are. A place in a combo skips that check.
    if (isComboSlot || !isBagFull(getState())) tellCard('parentCategory', item.displayName);
    if (isComboSlot) fillPlace(item);
    else dispatch(openMenuItemAction(item, MENU_FAMILY_SCREEN));
  };

  // The index is that of the entry in the list, counted from 0 and across rows: the first tile of
  // the second row is 2.
  return useStable((entry: MenuEntry, index: number) => {
    const name = entry.displayName ?? '';
    trackMenuSelection({
      component_label: name,
      menu_tile_name: screenName,
      menu_screen: screenName,
      menu_tile_index: index,
      menu_group: getState().menu.parentSelectedCategoryName,
    });
    // Reported above before opening, so the parent category in the report is the one the customer
    // saw when tapping.
    if (isMenuCategory(entry)) openCategory(entry);
    else openItem(entry);
  });
}

/** Tells advertisers once that their items were shown. */
function useShownAds({ menuItems }: MenuCategory) {
  const { tellView } = useSponsoredItems();
  // Goes by the items of the first drawing; those that join the category later aren't told of
  // here.
  useOnce(() => menuItems.forEach(tellView));
}

/**
 * Kept apart from the screen so that its hooks can count on a category. They couldn't run
 * conditionally in the screen itself.
 */
function Family({ navigation, category }: FamilyProps) {
  const { displayName, menuItems, allergenDisclaimer, isComboSlot } = category;
  const storeNumber = useAppSelector(state => state.menu.storeNumber);
  const scroll = useMenuScroll(navigation);
  const pressTile = useTilePress(category);
  // Made for a combo too, since a hook can't be skipped, but then not handed to the grid: adding
  // straight to the bag would bypass the combo.
  const quickAdd = useQuickAdd(MENU_FAMILY_SCREEN);
  useShownAds(category);

  useOnce(() => {
    captureSentryBreadcrumb('Display Menu Family', APPLICATION_ACTION);
    trackComponentViewProductList({ component_label: displayName, app_screen_view: MENU_FAMILY_SCREEN });
  });

  // The age warning stands outside the grid, so it stays in view while the tiles scroll. The
  // heading, the ad and the empty notice are the list's header and scroll with it; they show even
  // when there are no items.
  return (
    <>
      <AgeRestriction categoryName={displayName} />
      <MenuGrid
        entries={menuItems}
        imageSize={ImageSize.SUBCATEGORY}
        onPress={pressTile}
        onQuickAdd={isComboSlot ? undefined : quickAdd}
        scroll={scroll}
        header={
          <View style={styles.header}>
            <Heading text={displayName} />
            <CategoryAd name={displayName} storeNumber={storeNumber} />
            {menuItems.length === 0 && (
              <PageFace
                picture="food"
                title="Nothing left"
                text="None of this is available right now. Please choose something else."
              />
            )}
          </View>
        }
        footer={<MenuNotes navigation={navigation} allergenDisclaimer={allergenDisclaimer} />}
      />
    </>
  );
}

/** The items of one category, two in a row; for a combo, what can fill one of its places. */
export function MenuFamilyScreen({ navigation }: ScreenProps) {
  // Without a category the other page is drawn, and the family page is mounted only once there is
  // one.
  const category = useShownCategory(navigation);
  return category ? <Family navigation={navigation} category={category} /> : <MenuGone navigation={navigation} />;
}

const styles = StyleSheet.create({ header: { gap, paddingBottom: gap } });
