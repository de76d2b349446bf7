import { type RefObject, useEffect, useRef, useState } from 'react';
import { DelayValue } from '#/foundation/constants';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard, onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';

const REFOCUS_MS = 2 * DelayValue.FIVE_M_SECONDS;

function clear(timers: ReturnType<typeof setTimeout>[]) {
  for (const timer of timers.splice(0)) clearTimeout(timer);
}

/** The keyboard of the spot's field: for numbers until somebody parks at a spot with a letter. */
export function useSpotKeyboard(field: RefObject<TextInputHandle | null>) {
  const [isForNumbers, setIsForNumbers] = useState(true);
  const [isOpen, setIsOpen] = useState(false);
  const switching = useRef<ReturnType<typeof setTimeout>[]>([]);

  useEffect(() => {
    const listeners = [
      onKeyboardShow(() => {
        clear(switching.current);
        setIsOpen(true);
      }),
      // While one kind gives way to the other, what stands above them stays in its place.
      onKeyboardHide(() => switching.current.length === 0 && setIsOpen(false)),
    ];
    return () => {
      clear(switching.current);
      for (const { remove } of listeners) remove();
    };
  }, []);

  const change = () => {
    clear(switching.current);
    switching.current = [
      setTimeout(() => field.current?.focus(), REFOCUS_MS),
      setTimeout(() => clear(switching.current), DelayValue.HALF_SECOND),
    ];
    dismissKeyboard();
    setIsForNumbers(isForNow => !isForNow);
  };

  return { isForNumbers, isOpen, change };
}
