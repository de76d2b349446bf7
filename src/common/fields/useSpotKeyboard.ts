import { type RefObject, useEffect, useState } from 'react';
import { DelayValue } from '#/foundation/constants';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard } from '#/platform/keyboard';
import { useKeyboardCover } from '../hooks/useKeyboardCover';

const REFOCUS_MS = 2 * DelayValue.FIVE_M_SECONDS;

/** The keyboard of the spot's field: for numbers until somebody parks at a spot with a letter. */
export function useSpotKeyboard(field: RefObject<TextInputHandle | null>) {
  const [isForNumbers, setIsForNumbers] = useState(true);
  /** How often it was switched since it last stood still. */
  const [switches, setSwitches] = useState(0);
  const isShown = useKeyboardCover() !== undefined;

  useEffect(() => {
    if (switches === 0) return;
    const timers = [
      setTimeout(() => field.current?.focus(), REFOCUS_MS),
      setTimeout(() => setSwitches(0), DelayValue.HALF_SECOND),
    ];
    return () => timers.forEach(clearTimeout);
  }, [switches, field]);

  const change = () => {
    dismissKeyboard();
    setSwitches(count => count + 1);
    setIsForNumbers(isForNow => !isForNow);
  };

  // While one kind gives way to the other, what stands above them stays in its place.
  return { isForNumbers, isOpen: isShown || switches > 0, change };
}
