import { type ReactNode, useEffect, useState } from 'react';
import { onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';
import { phone } from '#/platform/phone';

type Props = { android?: boolean; ios?: boolean; children: ReactNode };

/** Makes room for the keyboard on the phones that are named. A laptop's covers nothing, so there all stays. */
export function HiddenWhenKeyboardOpen({ android = true, ios = false, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    const listeners = [onKeyboardShow(covered => setIsOpen(covered > 0)), onKeyboardHide(() => setIsOpen(false))];
    return () => {
      for (const { remove } of listeners) remove();
    };
  }, []);

  const isHidden = isOpen && { android, ios }[phone.os];
  return isHidden ? null : children;
}
