import { PlainLocalStorage } from '../../../src/foundation/constants/storageKeys';
import { PLACE_KEY } from '../../../src/platform/playedPhone.web';
import { setStoredText, useStoredText } from './stored';

type Fence = { latitude: number; longitude: number };

/** The phone's owner drives to the store that waits for their car, and home again. */
export function useCar() {
  const place = useStoredText(PLACE_KEY);
  const [fence]: Fence[] = JSON.parse(useStoredText(PlainLocalStorage.LANE_FENCES) ?? '[]') ?? [];
  return {
    isAway: Boolean(place),
    isAwaited: fence !== undefined,
    drive: () => setStoredText(PLACE_KEY, !place && fence ? `${fence.latitude},${fence.longitude}` : undefined),
  };
}
