import { Accuracy, enableNetworkProviderAsync, getCurrentPositionAsync } from 'expo-location';
import { getGivenPosition } from './givenPlace';
import type { PhonePosition } from './phonePosition';

const FIRST_FIX_TIME_OUT = 27_000;
const SECOND_FIX_TIME_OUT = 3_000;

/**
 * Where Android's own switch for the location is off, a fix would ask for it by itself. The question leads the app to the
 * background and back, and a return takes another fix.
 */
const QUIETLY = { accuracy: Accuracy.High, mayShowUserSettingsDialog: false };

/** Android's question whether to turn its location on, if that is off: for who has pressed something that needs it. */
export const offerLocationSwitch = () => enableNetworkProviderAsync().catch(() => {});

function takeFix(timeOut: number) {
  return new Promise<PhonePosition>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Location request timed out')), timeOut);
    getCurrentPositionAsync(QUIETLY)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

const inaccuracy = ({ coords }: PhonePosition) => coords.accuracy ?? Number.POSITIVE_INFINITY;

/** Where the phone is now, never where it was. The first fix is often rough, so the better one of two counts. */
export async function getPhonePosition(): Promise<PhonePosition> {
  const given = await getGivenPosition();
  if (given) return given;
  const first = await takeFix(FIRST_FIX_TIME_OUT);
  const second = await takeFix(SECOND_FIX_TIME_OUT).catch(() => first);
  return inaccuracy(second) < inaccuracy(first) ? second : first;
}
