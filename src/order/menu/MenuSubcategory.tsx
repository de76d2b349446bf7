/*
 * Shows a category whose subcategories each become a row of tiles in one vertical list, and
 * handles what the customer does there. The screen component finds the category or falls back to
 * MenuGone, and the inner component draws it. A tapped tile goes through useTilePress, which
 * reports the tap first and dispatches the opening action last. Tiles that come into view go
 * through useSeenTiles, which remembers what it has already told.
 */
import { useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { useOnce } from '#/common/hooks/useOnce';
import { useStable } from '#/common/hooks/useStable';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { gap } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { openCategoryAction, openMenuItemAction } from '#/state/actions/menu/menuOpening';
import { getMenuCategoryPath, getMenuItemCategoryPath } from '#/state/actions/menu/menuPaths';
import { isMenuCategory, type MenuCategory, type MenuEntry, type MenuItem } from '#/state/actions/menu/menuRecord';
import { getDeliveryMethod } from '#/state/analytics/customerData';
import { segmentMenuCardTap } from '#/state/analytics/customerDataMenu';
import { trackComponentViewProductList, trackMenuItemTileTap, trackMenuSelection } from '#/state/analytics/menu';
import { MENU_SUB_CATEGORY_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { AgeRestriction } from './AgeRestriction';
import { CategoryAd } from './CategoryAd';
import { getEntryId } from './entryId';
import { Heading } from './Heading';
import { MenuGone } from './MenuGone';
import { MenuSection } from './MenuSection';
import { useMenuScroll } from './menuScroll';
import { useQuickAdd } from './useQuickAdd';
import { useShownCategory } from './useShownCategory';
import { useSponsoredItems } from './useSponsoredItems';

/**
 * Turns a path into numbered keys that start at zero: Lunch, Wraps becomes menu_sub_category_0:
 * Lunch and menu_sub_category_1: Wraps. A missing or empty path sends nothing.
 */
function tellPath(names: readonly string[] | undefined) {
  if (!names?.length) return;
  trackMenuItemTileTap(Object.fromEntries(names.map((name, place) => [`menu_sub_category_${place}`, name])));
}

function useTilePress() {
  const dispatch = useAppDispatch();
  // The handlers read the state at the moment of the tap. Selectors would subscribe the screen to
  // values it never draws.
  const { getState } = useStore<RootState>();
  const { tellTap } = useSponsoredItems();

  const openCategory = (category: MenuCategory, section: string) => {
    const { menu, orderSetup } = getState();
    const { displayName, subcategories, menuItems } = category;
    // Subcategories take precedence, as they do in MenuSection: a category with two subcategories
    // and five items does not count as holding items, and neither does an empty one.
    const holdsItems = subcategories.length === 0 && menuItems.length > 0;
    captureSentryBreadcrumb(
      `Menu SubCategories: ${holdsItems ? 'Menu Family' : 'SubCategories'} selected`,
      USER_ACTION_BUTTON_CLICK,
    );
    // An empty category sends no card event, but it still leaves a breadcrumb and is still opened
    // below.
    if (holdsItems || subcategories.length > 0) {
      segmentMenuCardTap({
        parentCategory: menu.parentSelectedCategoryName,
        fulfillmentMethod: getDeliveryMethod(orderSetup.deliveryMethod),
        screen: MENU_SUB_CATEGORY_SCREEN,
        storeNumber: menu.storeNumber ?? undefined,
        immediateCategory: section,
        cardName: displayName,
        productName: holdsItems ? displayName : '',
      });
    }
    if (holdsItems) tellPath(getMenuCategoryPath(category));
    // Comes last, and the state was read at the top, so the parent category reported is the one in
    // force when the tile was tapped, whatever this action changes.
    dispatch(openCategoryAction(category));
  };

  const openItem = (item: MenuItem) => {
    // Reported before the item opens, as with categories. Unlike there, the path is looked up by
    // the item's ID.
    tellTap(item);
    tellPath(getMenuItemCategoryPath(item.menuItemId));
    captureSentryBreadcrumb('Menu SubCategories: MenuItem selected', USER_ACTION_BUTTON_CLICK);
    dispatch(openMenuItemAction(item, MENU_SUB_CATEGORY_SCREEN));
  };

  // Each tap is tracked here before categories and items part ways. The index counts within the
  // row, so the first tile of every section reports 0, and only the section name tells them apart.
  return useStable((entry: MenuEntry, section: string, index: number) => {
    const name = entry.displayName ?? '';
    trackMenuSelection({
      component_label: name,
      menu_tile_name: name,
      menu_tile_index: index,
      menu_group: section,
      menu_screen: getState().menu.parentSelectedCategoryName,
    });
    if (isMenuCategory(entry)) openCategory(entry, section);
    else openItem(entry);
  });
}

/** Tells advertisers of each of their items once, when the customer has it in view. */
function useSeenTiles() {
  const { tellView } = useSponsoredItems();
  // A ref, because adding to the set must not cause a redraw. It lives as long as the mounted
  // page, so a page mounted anew starts with an empty set.
  const seen = useRef(new Set<string>());
  return useStable((entries: readonly MenuEntry[]) => {
    for (const entry of entries) {
      const id = getEntryId(entry);
      // Rows report everything in view, not just what is new. After A, B, C a small scroll reports
      // B, C, D, and only D gets past this check.
      if (seen.current.has(id)) continue;
      seen.current.add(id);
      // Categories and ordinary items are passed on too, as nothing here filters for sponsored
      // ones.
      tellView(entry);
    }
  });
}

/**
 * Separate from the screen so that its hooks can rely on a category: hooks may not be called
 * conditionally, and the screen can be without one.
 */
function Subcategory({ navigation, category }: ScreenProps & { category: MenuCategory }) {
  // An empty headerText counts as missing, and the heading then shows displayName.
  const { displayName, headerText, headerSubText, subcategories, allergenDisclaimer } = category;
  const preferences = useAppSelector(state => state.session.preferences);
  const storeNumber = useAppSelector(state => state.menu.storeNumber);
  const scroll = useMenuScroll(navigation);
  const pressTile = useTilePress();
  const quickAdd = useQuickAdd(MENU_SUB_CATEGORY_SCREEN);
  // One handler, and so one set, serves all the rows: entries with the same ID in two sections are
  // told of once.
  const tellSeen = useSeenTiles();

  useOnce(() =>
    trackComponentViewProductList({ app_screen_view: MENU_SUB_CATEGORY_SCREEN, component_label: displayName }),
  );
  useNavigationEvent(navigation, 'didFocus', () =>
    captureSentryBreadcrumb('Menu SubCategory page', APPLICATION_ACTION),
  );

  return (
    <>
      <AgeRestriction categoryName={displayName} />
      <FlatList
        {...scroll}
        data={subcategories}
        keyExtractor={({ categoryId }) => categoryId}
        renderItem={({ item }) => (
          <MenuSection
            section={item}
            preferences={preferences}
            onTilePress={pressTile}
            onQuickAdd={quickAdd}
            onSeen={tellSeen}
          />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <Heading text={headerText || displayName} note={headerSubText} />
            <CategoryAd name={displayName} storeNumber={storeNumber} />
          </View>
        }
        ListFooterComponent={<MenuNotes navigation={navigation} allergenDisclaimer={allergenDisclaimer} />}
        initialNumToRender={3}
        windowSize={5}
      />
    </>
  );
}

/** A category of categories: each is a row of tiles under its name. */
export function MenuSubcategoryScreen({ navigation }: ScreenProps) {
  const category = useShownCategory(navigation);
  return category ? <Subcategory navigation={navigation} category={category} /> : <MenuGone navigation={navigation} />;
}

const styles = StyleSheet.create({
  header: { gap },
});
