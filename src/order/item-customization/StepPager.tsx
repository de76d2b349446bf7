/*
 * Shows the steps as pages side by side and slides to another one when `index` changes. A turn is
 * held as the pair `from` and `to`, while one animated `position` moves all pages together. When
 * the animation has run to its end, the pair closes on the new index and the caller is told.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CondimentSetType } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { hasNativeDriver } from '#/platform/animation';
import { outOfReach } from '#/platform/layers';
import { phone } from '#/platform/phone';
import { useNews } from '#/platform/secondTap';
import type { CondimentSet } from '#/state/actions/items/condiment';

export const PAGE_TURN_MS = 260;

type Props = {
  steps: readonly CondimentSet[];
  index: number;
  renderStep: (step: CondimentSet, isShown: boolean) => ReactNode;
  /** The page has arrived. */
  onSnapToItem: () => void;
};

/** A required extra is seen to be chosen before its page leaves. */
function lookMs(left: CondimentSet | undefined) {
  if (left?.condimentSetType !== CondimentSetType.EXTRAS || left.minItems === 0) return 0;
  return phone.os === 'ios' ? 80 : 200;
}

/** A page a step, side by side. Only the program turns them. */
export function StepPager({ steps, index, renderStep, onSnapToItem }: Props) {
  const { width } = useWindowDimensions();
  const [position] = useState(() => new Animated.Value(index));
  // `from` differs from the index as long as a turn is under way. If the pager goes from 1 to 2
  // and is sent back to 1 midway, `from` becomes 2, so the effect still sees a turn to make.
  const [{ from, to }, setTurn] = useState({ from: index, to: index });
  // Whoever goes back meanwhile comes from the page that was coming.
  if (to !== index) setTurn({ from: from === index ? to : from, to: index });
  // Reads the latest index and callback without being a dependency of the effect, so a new
  // `onSnapToItem` doesn't restart a running turn.
  const settle = useEffectEvent(() => {
    setTurn({ from: index, to: index });
    onSnapToItem();
  });
  useNews(index);
  // Only a turn forwards waits; going back starts at once.
  const delay = index > from ? lookMs(steps[from]) : 0;

  useEffect(() => {
    if (index === from) return;
    const turn = Animated.timing(position, {
      toValue: index,
      delay,
      duration: PAGE_TURN_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    turn.start(({ finished }) => finished && settle());
    // A new index or an unmount stops the animation. It then ends with `finished` false, so a turn
    // cut short never settles or reports an arrival.
    return turn.stop;
  }, [delay, from, index, position]);

  const [first, last] = [Math.min(index, from), Math.max(index, from)];
  return (
    <View style={flex1}>
      {steps.map((step, place) => {
        // The pages beside the shown one are ready to come.
        if (place < first - 1 || place > last + 1) return null;
        const isSeen = place >= first && place <= last;
        // At a width of 400 and position 1.5, page 1 stands at -200 and page 2 at 200.
        const translateX = position.interpolate({
          inputRange: [place - 1, place, place + 1],
          outputRange: [width, 0, -width],
        });
        return (
          <Animated.View
            key={step.condimentSetId || place}
            style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }, !isSeen && styles.waiting]}
            {...(place !== index && outOfReach)}
          >
            {renderStep(step, place === index)}
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { display: 'none' } });
