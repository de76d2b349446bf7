/*
 * Turns a flag in the store into one burst of falling paper. Activation creates the pieces, and
 * once the layer has been measured, a frame loop moves them until the last has left the bottom
 * edge. Then the pieces are dropped and `onEnd` resets the flag, which has to happen before
 * another burst can start, since only a change of the flag is heard.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChange } from '#/common/hooks/useChange';
import { useStable } from '#/common/hooks/useStable';
import { moveView } from '#/platform/moveView';
import { setConfettiAction } from '#/state/actions/app/confetti';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { type ConfettiPiece, createPiece, getTransformMatrix, moveOn } from './confettiPiece';

const PIECES = 60;

type Props = { isActive: boolean; onEnd: () => void };

/** Throws one burst of paper across the screen each time it is activated. Touches go through. */
export function UnconnectedConfettiDisplay({ isActive, onEnd }: Props) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  const [confetti, setConfetti] = useState<readonly ConfettiPiece[]>();
  // Filled and emptied by the `ref` callbacks below, by piece index, so that the loop can reach a
  // view without drawing again.
  const views = useRef(new Map<number, View>()).current;
  const tellEnd = useStable(onEnd);

  useChange(isActive, isOn => {
    if (isOn) setConfetti(Array.from({ length: PIECES }, createPiece));
  });

  // Each frame moves the views themselves: sixty pieces are too many to draw anew sixty times a second.
  useEffect(() => {
    if (!confetti || !size) return;
    let last: number | undefined;
    let flying = confetti;
    let frame = requestAnimationFrame(function animate(time) {
      // The first frame has no predecessor and counts as 0 seconds; frames at 1000 and 1016 ms
      // give 0.016.
      const seconds = (time - (last ?? time)) / 1000;
      last = time;
      for (const piece of flying) {
        // Changes the piece itself, so its position outlasts a restart of this effect after a new
        // layout.
        moveOn(piece, seconds);
        const view = views.get(piece.index);
        if (view) moveView(view, getTransformMatrix(piece), piece.index);
      }
      // With a height of 800 and a padding of 20, a piece flies on until its `y` reaches 820.
      flying = flying.filter(piece => piece.position.y < size.height + piece.padding);
      if (flying.length) {
        frame = requestAnimationFrame(animate);
        return;
      }
      setConfetti(undefined);
      tellEnd();
    });
    // `frame` is reassigned with each request, so this cancels the pending one and not just the
    // first.
    return () => cancelAnimationFrame(frame);
  }, [confetti, size, tellEnd, views]);

  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents="none"
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      aria-hidden
    >
      {size &&
        confetti?.map(({ index, width, height, color }) => (
          <View
            key={`Confetti-${index}`}
            ref={view => {
              if (view) views.set(index, view);
              else views.delete(index);
            }}
            style={{
              position: 'absolute',
              top: (size.height - height) / 4,
              left: (size.width - width) / 2,
              width,
              height,
              backgroundColor: color,
            }}
          />
        ))}
    </View>
  );
}

export function ConfettiDisplay() {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(state => state.confetti.isActive);
  return <UnconnectedConfettiDisplay isActive={isActive} onEnd={() => dispatch(setConfettiAction(false))} />;
}
