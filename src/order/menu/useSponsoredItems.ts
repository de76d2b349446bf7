import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { isMenuCategory, type MenuEntry } from '#/state/actions/menu/menuRecord';
import { tapOnRetailMediaBannerAction, viewRetailMediaAdvertismentAction } from '#/state/actions/menu/retailMedia';
import { isValidRetailMediaId } from '#/state/actions/menu/retailMediaRecord';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';

/** What the network counts a tile under, if somebody pays for it. */
function getAdId(entry: MenuEntry) {
  if (isMenuCategory(entry) || !entry.isSponsoredItem) return undefined;
  return isValidRetailMediaId(entry.sponsoredItemAdId) ? entry.sponsoredItemAdId : undefined;
}

/** Tells advertisers what becomes of their items. Other tiles can be handed over too: they are nobody's business. */
export function useSponsoredItems() {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  return useMemo(() => {
    const tell =
      (report: typeof tapOnRetailMediaBannerAction | typeof viewRetailMediaAdvertismentAction) =>
      (entry: MenuEntry) => {
        const adId = getAdId(entry);
        if (adId) dispatch(report(adId, getState().menu.storeNumber));
      };
    return { tellTap: tell(tapOnRetailMediaBannerAction), tellView: tell(viewRetailMediaAdvertismentAction) };
  }, [dispatch, getState]);
}
