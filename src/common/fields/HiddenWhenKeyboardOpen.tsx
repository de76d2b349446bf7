import type { ReactNode } from 'react';
import { phone } from '#/platform/phone';
import { useKeyboardCover } from '../hooks/useKeyboardCover';

type Props = { android?: boolean; ios?: boolean; children: ReactNode };

/** Makes room for the keyboard on the phones that are named. A laptop's covers nothing, so there all stays. */
export function HiddenWhenKeyboardOpen({ android = true, ios = false, children }: Props) {
  const isHidden = Boolean(useKeyboardCover()) && { android, ios }[phone.os];
  return isHidden ? null : children;
}
