import { useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { divideHalfAvailablePoint } from '#/foundation/commonUtils';
import { useAppSelector } from '#/state/hooks';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';

const AnimatedCounterState = { animate: 1, display: 2, unknown: 3 } as const;
type AnimatedCounterState = (typeof AnimatedCounterState)[keyof typeof AnimatedCounterState];

/** The points count up once, when the first answer has come: from what was known before, or else from half. */
export function useCountUp() {
  const points = useAppSelector(getSpendablePoints);
  const isLoading = useAppSelector(state => state.rewards.isLoading);
  const [state, setState] = useState<AnimatedCounterState>(AnimatedCounterState.unknown);
  const [known, setKnown] = useState(0);

  useChange(isLoading, isNowLoading => {
    if (state === AnimatedCounterState.display) return;
    if (isNowLoading) setKnown(points);
    else setState(AnimatedCounterState.animate);
  });
  return {
    isCounting: state === AnimatedCounterState.animate && !isLoading && points > 0,
    from: known || divideHalfAvailablePoint(points),
    to: points,
    end: () => setState(AnimatedCounterState.display),
  };
}
