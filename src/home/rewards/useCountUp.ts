/*
 * Decides whether the points should run up, and between which numbers. While rewards load, the
 * hook remembers the points that stand in the store; when loading ends, it compares them with the
 * new ones. The caller must call end when its animation is done, which rules out another count for
 * as long as the component stays mounted.
 */
import { useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { divideHalfAvailablePoint } from '#/foundation/commonUtils';
import { useAppSelector } from '#/state/hooks';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';

const AnimatedCounterState = { animate: 1, display: 2, unknown: 3 } as const;
type AnimatedCounterState = (typeof AnimatedCounterState)[keyof typeof AnimatedCounterState];

const { animate, display, unknown } = AnimatedCounterState;

/** The points count up once, when the first answer has come: from what stood there until then, or else from half. */
export function useCountUp() {
  const points = useAppSelector(getSpendablePoints);
  const isLoading = useAppSelector(state => state.rewards.isLoading);
  const [state, setState] = useState<AnimatedCounterState>(unknown);
  const [known, setKnown] = useState(points);
  // Follows the points during loading and stops when loading ends, so it then still holds the old
  // number. With 120 before and 150 after, the count runs from 120 to 150.
  if (isLoading && known !== points) setKnown(points);

  useChange(isLoading, isNowLoading => {
    // Zero points leave the state unknown, so a later load can still bring the first count.
    if (isNowLoading || points === 0 || state === display) return;
    setState(known === points ? display : animate);
  });
  return {
    isCounting: state === animate && !isLoading,
    from: known || divideHalfAvailablePoint(points),
    to: points,
    end: () => setState(display),
  };
}
