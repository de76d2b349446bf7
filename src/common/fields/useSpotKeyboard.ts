import { type RefObject, useEffect, useState } from 'react';
import { DelayValue } from '#/foundation/constants';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import { useKeyboardCover } from '../hooks/useKeyboardCover';

const REFOCUS_MS = 2 * DelayValue.FIVE_M_SECONDS;

/** The keyboard of the spot's field: for numbers until somebody parks at a spot with a letter. */
export function useSpotKeyboard(field: RefObject<TextInputHandle | null>) {
  const [isForNumbers, setIsForNumbers] = useState(true);
  const [isSwitching, setIsSwitching] = useState(false);
  const isShown = useKeyboardCover() !== undefined;

  useEffect(() => {
    if (!isSwitching) return;
    const timers = [
      setTimeout(() => field.current?.focus(), REFOCUS_MS),
      setTimeout(() => setIsSwitching(false), DelayValue.HALF_SECOND),
    ];
    return () => timers.forEach(clearTimeout);
  }, [isSwitching, field]);

  const change = () => {
    dismissKeyboard();
    setIsSwitching(true);
    setIsForNumbers(isForNow => !isForNow);
  };

  // While one kind gives way to the other, what stands above them stays in its place.
  return { isForNumbers, isOpen: isShown || isSwitching, change };
}
