import { type RefObject, useEffect, useRef, useState } from 'react';
import { Dimensions } from 'react-native';
import { getKeyboardOffsetByDeviceCategory } from '#/foundation/commonUtils';
import { ANDROID_API_LEVEL_15, DelayValue } from '#/foundation/constants';
import type { TextInputHandle } from '#/foundation/TextInput';
import { dismissKeyboard, onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import { shouldUseSafeScreen } from '../faces/SafeScreenWrapper';

/** Newer Androids draw the app beneath the keyboard. */
const isBeneath = phone.os === 'android' && phone.apiLevel >= ANDROID_API_LEVEL_15;
const REFOCUS_MS = 2 * DelayValue.FIVE_M_SECONDS;

export const getDefaultAndroidKeyboardHeight = () => Math.floor(Dimensions.get('window').height * 0.4);

/** Some phones report nothing, or the whole window. */
const isPlausible = (height: number) => height > 0 && height <= Dimensions.get('window').height * 0.7;

function clear(timers: ReturnType<typeof setTimeout>[]) {
  for (const timer of timers.splice(0)) clearTimeout(timer);
}

/** The keyboard of the spot's field: for numbers until somebody parks at a spot with a letter. */
export function useSpotKeyboard(field: RefObject<TextInputHandle | null>) {
  const [isForNumbers, setIsForNumbers] = useState(true);
  const [isOpen, setIsOpen] = useState(false);
  const [room, setRoom] = useState(0);
  const switching = useRef<ReturnType<typeof setTimeout>[]>([]);

  useEffect(() => {
    const listeners = [
      onKeyboardShow(async height => {
        clear(switching.current);
        setIsOpen(true);
        if (!isBeneath) return;
        const covered = isPlausible(height) ? height : getDefaultAndroidKeyboardHeight();
        setRoom(getKeyboardOffsetByDeviceCategory(covered, await shouldUseSafeScreen()));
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

  return { isForNumbers, isOpen, room: isOpen ? room : 0, change };
}
