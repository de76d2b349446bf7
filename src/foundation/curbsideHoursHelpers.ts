import { getPreference, isTimeBetweenHours, type PreferenceList } from './commonUtils';
import { CurbsideFeatureEnabled, CurbsideStoreWorkingHours } from './constants';
import { readDate, readPattern } from './dates';
import { getDigits } from './formatters';
import { trueNow } from './phoneClock';
import type { Sent } from './sent';

type SentAddress = Sent<{ address: string; city: string; state: string; zip: string; loc: readonly number[] }>;

export type PickupDetailsReply = Sent<{
  orderId: string | number;
  pickUpDateTime: string;
  storeLocation: Sent<{
    storeNumber: string;
    telephone: string;
    /** The street, then the place on the map. */
    addresses: readonly (SentAddress | null)[];
  }>;
}>;

function readCoords(place?: SentAddress | null) {
  const [lat, lng] = place?.loc ?? [];
  return lat !== undefined && lng !== undefined ? { coords: { lat, lng } } : {};
}

/** What the customer needs on the way to the store, and there. */
export function parsePickupDetails({ orderId, pickUpDateTime, storeLocation }: PickupDetailsReply) {
  const { storeNumber, telephone, addresses } = storeLocation ?? {};
  const [street, place] = addresses ?? [];
  return {
    orderId,
    store: {
      storeNumber,
      address: street?.address,
      city: street?.city,
      state: street?.state,
      zip: street?.zip,
      ...readCoords(place),
      ...(telephone && { phoneNumber: getDigits(telephone) }),
    },
    ...(pickUpDateTime && { pickUpTime: readDate(pickUpDateTime).ms }),
  };
}

export type PickupDetails = Readonly<ReturnType<typeof parsePickupDetails>>;

type Time = string | null | undefined;

/** On the store's clock where it isn't the phone's. Hours can run past midnight. */
export const isCurbsideOrGorvaneOrdersOpenForDelivery = (opening: Time, closing: Time, storeZone?: string) =>
  isTimeBetweenHours(opening, closing, storeZone && trueNow(storeZone).format('h:mm a'));

// What the preferences say of stores that don't tell their own hours

const textOf = (key: string) => (preferences: PreferenceList) => getPreference(preferences, key, '') ?? '';

export const getStoreOpeningHours = textOf(CurbsideStoreWorkingHours.OPEN);
export const getStoreClosingHours = textOf(CurbsideStoreWorkingHours.CLOSE);
export const curbSideAdvanceHoursFeature = textOf(CurbsideFeatureEnabled.CURBSIDE_DEFAULT_STORE_ADVANCE_HOURS);

/** Whether orders are taken, some hours ahead of the opening. */
export function isCurbsideHours(preferences: PreferenceList): boolean {
  const target = trueNow().plus(Number(curbSideAdvanceHoursFeature(preferences)) || 0, 'hour');
  return readPattern(getStoreOpeningHours(preferences), 'HH:mm') < target.plus(1, 'minute');
}
