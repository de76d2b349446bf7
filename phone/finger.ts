import { act, type screen } from '@testing-library/react-native/pure';
import { Platform, StyleSheet } from 'react-native';
import { takeFocus } from './native/keyboard';
import { NativeView } from './native/views';

type Control = ReturnType<typeof screen.getByRole>;
/** `at`: by the clock of `performance.now()`, and now if it isn't said. */
type Place = { x: number; y: number; at?: number };

/** The view that is drawn for it. */
export function viewOf(control: Control): NativeView {
  for (let at: Control | null = control; at; at = at.parent) {
    if (at.instance instanceof NativeView) return at.instance;
  }
  throw new Error('There is no view for it');
}

/** Nothing has a place in Node: without one given, each touch is elsewhere. */
let touches = 0;
const nextPlace = (): Place => {
  touches += 1;
  return { x: 195, y: 100 + (touches % 10) * 60 };
};

/** An iPhone gives no touch to what can't be seen at all. */
const isUnseen = ({ props }: NativeView) => Platform.OS === 'ios' && StyleSheet.flatten(props.style)?.opacity === 0;

const lets = (view: NativeView, isTouched: boolean) =>
  ![isTouched ? 'box-none' : 'box-only', 'none'].includes(view.props.pointerEvents ?? 'auto') &&
  !(isTouched && isUnseen(view));

/**
 * A finger comes down on a view and goes up again. Who gets the touch is settled as React Native settles it: whoever wants
 * it before all others, from the window on down, then whoever wants it from that view on up. Answers who got it.
 */
export async function touch(target: NativeView, { x, y, at } = nextPlace()): Promise<NativeView | undefined> {
  const path = target.path;
  if (target.isGone || !path.every(view => lets(view, view === target))) return;

  const finger = () => {
    const timestamp = at ?? performance.now();
    const touch = { pageX: x, pageY: y, locationX: 5, locationY: 5, identifier: 0, timestamp };
    return { ...touch, touches: [touch], changedTouches: [touch] };
  };
  const tell = (view: NativeView | undefined, names: Parameters<NativeView['hear']>[0][]) => {
    for (const name of names) if (view && !view.isGone) view.hear(name, finger(), target);
  };

  let taker: NativeView | undefined;
  await act(async () => {
    const down = finger();
    taker =
      path.findLast(view => view.hear('onStartShouldSetResponderCapture', down, target)) ??
      path.find(view => view.hear('onStartShouldSetResponder', down, target));
    tell(taker, ['onResponderGrant', 'onResponderStart']);
    for (const view of path) tell(view, ['onTouchStart']);
  });
  // Something else has come in its place meanwhile.
  if (taker?.isGone) return;
  await act(async () => {
    tell(taker, ['onResponderEnd', 'onResponderRelease']);
    for (const view of path) tell(view, ['onTouchEnd']);
    // These hear the finger by themselves.
    if (target.kind === 'TextInput') takeFocus(target);
    if (target.kind === 'RCTSwitch') target.hear('onChange', { value: !(target.props.value || target.props.on) });
    // The app hears what came of it before the customer does anything else.
    await new Promise(done => setTimeout(done));
  });
  return taker;
}
