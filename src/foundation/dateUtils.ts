import { type DateInput, readDate, readDateOnItsClock, readPattern, UTC } from './dates';
import { trueNow } from './phoneClock';

/** An offer that ends in the small hours is shown with the day before. */
const SMALL_HOURS = 4;

export const getDateWithFormat = (time: DateInput, pattern: string): string => readDate(time).format(pattern);

/** The time as the store's clock shows it: an order's times carry the store's offset. */
export const getDateTimeWithFormattedTimeZone = (time: string | null | undefined, pattern: string): string =>
  readDateOnItsClock(time).format(pattern);

export function getBonusOfferUpdatedDateWithFormat(time: DateInput, pattern: string): string {
  const date = readDate(time);
  return (date.hour < SMALL_HOURS ? date.plus(-1, 'day') : date).format(pattern);
}

/** Until when an activated offer can be used, to the minute: "05/01/25 at 12:15 AM". */
export const getActivatedTimer = (redemptionExpiry: DateInput): string =>
  `${getDateWithFormat(redemptionExpiry, 'MM/DD/YY')} at ${getDateWithFormat(redemptionExpiry, 'h:mm A')}`;

/** Less than a second left counts as passed, and so does a time that can't be read. */
export function isExpiredDate(time: DateInput): boolean {
  const left = readDate(time, UTC).ms - trueNow().ms;
  return !(left >= 1000);
}

export const getCCExpiryDateFormat = (expiry: string): string => readPattern(expiry, 'YY/MM').format('MM/YYYY');

/** Of offers that end together the first in the list; those without a readable end are passed over. */
export function getFirstExpiringOffer<Offer extends { offerEndDate?: DateInput }>(
  offers: readonly Offer[] | null | undefined,
): Offer | undefined {
  const byEnd = (offers ?? [])
    .map(offer => ({ offer, end: readDate(offer.offerEndDate ?? null) }))
    .filter(({ end }) => end.isValid)
    .sort((one, other) => one.end.ms - other.end.ms);
  return byEnd[0]?.offer;
}
