import { isStoreTimeInLocalTimeZone } from '../../foundation/commonUtils';
import { getFormattedTimeCurbsideInUppercase } from '../../foundation/formatters';
import { getStoreHours } from '../../foundation/storeHours';
import type { StoreDetailRecord } from '../../state/actions/storeDetails';
import type { Store, StoreTimeZone } from '../../state/actions/stores';

const ALL_DAY = 'Open 24/7';

/** Times are the store's, so its zone is named where the phone has another one. */
const withZone = (hours: string, timeZone: StoreTimeZone | null | undefined) =>
  isStoreTimeInLocalTimeZone(timeZone?.timeZoneMobileAbbreviation)
    ? hours
    : `${hours} ${timeZone?.timeZoneAbbreviation ?? ''}`.trim();

export function getPickupHours(store: Store, timeZone: StoreTimeZone | null | undefined): string {
  const hours = getStoreHours(store, 'h:mm A', ALL_DAY);
  return hours === '' || hours === ALL_DAY ? hours : withZone(hours, timeZone);
}

type CurbsideTimes = Pick<StoreDetailRecord, 'curbsideOpen' | 'curbsideClose' | 'timeZone'>;

export function getCurbsideHours({ curbsideOpen, curbsideClose, timeZone }: CurbsideTimes): string {
  if (!curbsideOpen || !curbsideClose) return '';
  return withZone([curbsideOpen, curbsideClose].map(getFormattedTimeCurbsideInUppercase).join(' - '), timeZone);
}
