import { withStoreZone } from '#/foundation/commonUtils';
import { getFormattedTimeCurbsideInUppercase } from '#/foundation/formatters';
import { getStoreHours } from '#/foundation/storeHours';
import type { StoreDetailRecord } from '#/state/actions/stores/storeDetails';
import type { Store, StoreTimeZone } from '#/state/actions/stores/stores';

const ALL_DAY = 'Open 24/7';

export function getPickupHours(store: Store, timeZone: StoreTimeZone | null | undefined): string {
  const hours = getStoreHours(store, 'h:mm A', ALL_DAY);
  return hours === '' || hours === ALL_DAY ? hours : withStoreZone(hours, timeZone);
}

type CurbsideTimes = Pick<StoreDetailRecord, 'curbsideOpen' | 'curbsideClose' | 'timeZone'>;

export function getCurbsideHours({ curbsideOpen, curbsideClose, timeZone }: CurbsideTimes): string {
  if (!curbsideOpen || !curbsideClose) return '';
  return withStoreZone([curbsideOpen, curbsideClose].map(getFormattedTimeCurbsideInUppercase).join(' - '), timeZone);
}
