/*
 * Draws the store's menu categories as a grid of tiles, with an advertisement above them and the
 * menu notes below. Categories, store number and delivery method are read from the Redux store,
 * and a tap on a tile or on the ad leaves as a dispatched action, so the screen keeps no menu
 * state of its own. useMenuFace gives both the waiting flag and the face that PageArea receives,
 * while the fulfilment banner stands outside that area and is drawn whatever those two say.
 */
import { StyleSheet, View } from 'react-native';
import { PageArea } from '#/common/faces/PageArea';
import { useOnce } from '#/common/hooks/useOnce';
import { useStable } from '#/common/hooks/useStable';
import { MenuNotes } from '#/common/order/menuDisclaimers';
import { ApplicationAdView } from '#/common/pictures/ApplicationAd';
import { ImageSize, MenuLandingTabName, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { gap, sideMargin } from '#/foundation/scale';
import type { ScreenProps } from '#/router/types';
import { openLandingTileAction } from '#/state/actions/menu/menuOpening';
import { isMenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';
import { tapMenuRetailMediaAdAction } from '#/state/actions/menu/retailMedia';
import type { RetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { getDeliveryMethod, MENU_LANDING_VIEWED } from '#/state/analytics/customerData';
import { segmentDeliveryOption } from '#/state/analytics/customerDataMenu';
import { trackMenuBannerTap } from '#/state/analytics/menu';
import { MENU_LANDING_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { FulfilmentBanner } from './FulfilmentBanner';
import { MenuGrid } from './MenuGrid';
import { useMenuScroll } from './menuScroll';
import { useMenuFace } from './useMenuFace';
import { useRememberedTab } from './useRememberedTab';

/**
 * Built from the shown name, so a category called Salads gets menu_tile_Salads, and two entries of
 * one name share an ID.
 */
const testIDOf = ({ displayName }: MenuEntry) => `menu_tile_${displayName}`;

/** What the store makes, by its kind. */
export function MenuLandingScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  // The fallback stands outside the selector on purpose: a selector that made a new array itself
  // would look changed after each dispatched action and draw the screen again for nothing.
  const categories = useAppSelector(state => state.menu.categories) ?? [];
  const storeNumber = useAppSelector(state => state.orderSetup.orderSelectedStore?.storeNumber);
  const fulfillmentMethod = getDeliveryMethod(useAppSelector(state => state.orderSetup.deliveryMethod));
  const { isWaiting, face } = useMenuFace(navigation);
  const scroll = useMenuScroll(navigation);
  useRememberedTab(navigation, MenuLandingTabName.MENU);

  useOnce(() => {
    captureSentryBreadcrumb('Menu Landing page', APPLICATION_ACTION);
    segmentDeliveryOption(MENU_LANDING_VIEWED, fulfillmentMethod, MENU_LANDING_SCREEN, storeNumber);
  });

  const openCategory = useStable((entry: MenuEntry, index: number) => {
    // The grid hands over any MenuEntry, but this page opens categories only. The check narrows
    // the type for the action, and an item would be passed over without a trace.
    if (isMenuCategory(entry)) dispatch(openLandingTileAction(entry, index));
  });
  const followAd = (ad: RetailMediaAd) => {
    // Only the picture, title and kind of the ad are tracked, whereas the action below receives
    // the whole ad.
    trackMenuBannerTap(ad.imageUrl, ad.title, ad.internalRetailMediaAdType);
    dispatch(tapMenuRetailMediaAdAction(ad));
  };

  return (
    <>
      <FulfilmentBanner navigation={navigation} />
      <PageArea isLoading={isWaiting} face={face}>
        <MenuGrid
          entries={categories}
          imageSize={ImageSize.MAIN_MENU}
          onPress={openCategory}
          scroll={scroll}
          testIDOf={testIDOf}
          header={
            <View style={styles.header}>
              <ApplicationAdView
                retailMediaAdPlacement={RetailMediaAdPlacementSpot.MENU}
                retailMediaAdStoreNumber={storeNumber}
                onRetailMediaAdPress={followAd}
                navigation={navigation}
                shouldRefreshContent
              />
            </View>
          }
          footer={<MenuNotes navigation={navigation} />}
        />
      </PageArea>
    </>
  );
}

const styles = StyleSheet.create({ header: { paddingVertical: gap, paddingHorizontal: sideMargin } });
