import { useLayoutEffect, useState } from 'react';
import { getKeyboardCover, onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';

/** How much of the window the open keyboard covers, from below: a laptop's nothing. Undefined while none is open. */
export function useKeyboardCover() {
  const [covered, setCovered] = useState(getKeyboardCover);
  useLayoutEffect(() => {
    // A page that was hidden hasn't heard that the keyboard went along with it.
    setCovered(getKeyboardCover());
    const listeners = [onKeyboardShow(setCovered), onKeyboardHide(() => setCovered(undefined))];
    return () => {
      for (const { remove } of listeners) remove();
    };
  }, []);
  return covered;
}
