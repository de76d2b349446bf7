import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import type { AdBlockReply, AdSearchReply, HomeAdsReply } from '#/state/actions/menu/retailMediaRecord';
import { OS_NAME } from '#/state/services/api/headers';
import { buildQueryString, getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

type Place = Position | undefined;
type CustomerId = string | null | undefined;

const describePlace = (place: Place) =>
  buildQueryString([
    ['lat', place?.latitude],
    ['lng', place?.longitude],
  ]);

/** Phones that don't know where they are say 0, 0. */
const isKnown = (place: Place) => Boolean(place?.latitude && place.longitude);

export const getHomeRetailMediaAds = (place: Place, digitalCustomerId: CustomerId) =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<HomeAdsReply>({
      url: `${API_HOST_MG}/application/customer/home/campaign${describePlace(isKnown(place) ? place : undefined)}`,
      headers: {
        'VRK-deviceID': deviceId,
        'VRK-os': OS_NAME,
        'VRK-digitalCustomerId': digitalCustomerId || undefined,
      },
    }),
  );

const describeReporter = (storeNumber?: string | null) => ({
  'Content-Type': CONTENT_TYPE,
  'VRK-ruvoAppVersion': APP_VERSION,
  'VRK-os': OS_NAME,
  'VRK-storeNumber': storeNumber || undefined,
});

type AdSearch = {
  placement: string;
  category?: string;
  storeNumber?: string | null;
  digitalCustomerId?: CustomerId;
  place?: Position;
};

export const searchForRetailMediaAds = ({ placement, category, storeNumber, digitalCustomerId, place }: AdSearch) =>
  postWithAuthorization<AdSearchReply>({
    url: `${API_HOST_MG}/rmn/ads/search${describePlace(place)}`,
    headers: { ...describeReporter(storeNumber), 'VRK-digitalCustomerId': digitalCustomerId || undefined },
    body: { placement, category, sessionId: digitalCustomerId ?? undefined },
  });

export const getRetailMediaAdsBlock = (key: string) =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<AdBlockReply>({
      url: `${API_HOST_MG}/application/appDefaults/type/adBlock${buildQueryString([['key', key]])}`,
      headers: { 'VRK-deviceID': deviceId, 'VRK-os': OS_NAME },
    }),
  );

type AdReport = { adId: string; storeID?: string | null };

export const tapOnRetailMediaBanner = ({ adId, storeID }: AdReport) =>
  getWithAuthorization({
    url: `${API_HOST_MG}/rmn/ads/report/click/${encodeURIComponent(adId)}`,
    headers: describeReporter(storeID),
  });

export const viewRetailMediaAdvertisment = ({ adId, storeID }: AdReport, digitalCustomerId: CustomerId) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/rmn/ads/report/impression/${encodeURIComponent(adId)}`,
    headers: { ...describeReporter(storeID), 'VRK-digitalCustomerId': digitalCustomerId || undefined },
  });
