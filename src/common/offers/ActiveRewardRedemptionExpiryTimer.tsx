import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { readDate, UTC } from '#/foundation/dates';
import { trueNow } from '#/foundation/phoneClock';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { getDisplayTime } from '#/foundation/timeLeft';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { useInterval } from '../hooks/useInterval';

/** Often enough for the seconds to change in step with the clock. */
const LOOK_MS = 200;

type Props = {
  redeemedOffer: Pick<RedeemedOffer, 'redemptionExpirationTime'>;
  /** Called once, when no register takes the offer any more. */
  onTimerExpiry: () => void;
};

/** The time left, by the clock: a phone that slept in between shows the right time as soon as it wakes. */
export function ActiveRewardRedemptionExpiryTimer({ redeemedOffer, onTimerExpiry }: Props) {
  const end = readDate(redeemedOffer.redemptionExpirationTime ?? null, UTC).ms;
  const [left, setLeft] = useState(() => getDisplayTime(end));
  const [isOver, setIsOver] = useState(false);
  useInterval(
    () => {
      setLeft(getDisplayTime(end));
      if (end > trueNow().ms) return;
      setIsOver(true);
      onTimerExpiry();
    },
    isOver ? 0 : LOOK_MS,
  );
  return <Text style={styles.left}>{`${left || '0sec'} left to scan`}</Text>;
}

const styles = StyleSheet.create({ left: { ...textStyles.heading, textAlign: 'center' } });
