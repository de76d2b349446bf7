import type { GestureResponderEvent, ViewProps, ViewStyle } from 'react-native';

const ownGestures: ViewStyle & { touchAction: string } = { touchAction: 'none' };

/** The browser leaves a finger on the shield to `followFinger`. */
export const shieldStyle: ViewStyle = ownGestures;

const scrolls = (element: Element) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** A finger that moves on wants to scroll, and a browser would only scroll what holds the shield. */
function followFinger({ target, nativeEvent }: GestureResponderEvent) {
  const [start] = nativeEvent.touches;
  if (!start || !(target instanceof HTMLElement)) return;
  let lastY = start.pageY;
  const page = document.elementsFromPoint(start.pageX, lastY).find(scrolls);
  // On the element itself, which hears the finger also after the shield has gone.
  target.ontouchmove = ({ touches: [finger] }) => {
    if (!finger) return;
    page?.scrollBy(0, lastY - finger.pageY);
    lastY = finger.pageY;
  };
}

/** A press on the shield leaves the focus in its field, and a wheel that turns above it is meant for the page. */
export const shield = (onWheel: () => void): ViewProps => {
  const view: ViewProps & Record<'onMouseDown' | 'onWheel', (event: Event) => void> = {
    onMouseDown: event => event.preventDefault(),
    onWheel,
    onTouchStart: followFinger,
  };
  return view;
};
