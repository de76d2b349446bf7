import { type ReactNode, useEffect } from 'react';
import { isMeant } from './secondTap';

function hearClick(event: MouseEvent) {
  const { target, clientX, clientY, timeStamp, detail } = event;
  // Keys and screen readers press without a finger.
  if (detail === 0 || !(target instanceof Element)) return;
  if (isMeant({ x: clientX, y: clientY, at: timeStamp, touched: target })) return;
  event.stopPropagation();
  event.preventDefault();
}

/** In a browser every press comes by a click, which the window hears first. */
export function TapGround({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener('click', hearClick, true);
    return () => window.removeEventListener('click', hearClick, true);
  }, []);
  return children;
}
