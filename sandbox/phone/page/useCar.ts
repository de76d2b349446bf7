import { PlainLocalStorage } from '../../../src/foundation/constants/storageKeys';
import { setStoredText, useStoredText } from './stored';

const PLACE = 'ruvoPhonePlace';

type Fence = { latitude: number; longitude: number };

/** The phone's owner drives to the store that waits for their car, and home again. */
export function useCar() {
  const place = useStoredText(PLACE);
  const [fence]: Fence[] = JSON.parse(useStoredText(PlainLocalStorage.LANE_FENCES) ?? '[]') ?? [];
  return {
    isAway: Boolean(place),
    isAwaited: fence !== undefined,
    drive: () => setStoredText(PLACE, !place && fence ? `${fence.latitude},${fence.longitude}` : undefined),
  };
}
