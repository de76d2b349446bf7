import { type ReactNode, useEffect } from 'react';
import { endScroll, endTap, isMeant } from './secondTap';

/** A second press leaves the focus where it is, and as a double click it would select what has just come. */
function hearMouse(event: MouseEvent) {
  const { target, clientX: x, clientY: y, timeStamp: at } = event;
  if (target instanceof Element && !isMeant({ x, y, at, touched: target })) event.preventDefault();
}

function hearClick(event: MouseEvent) {
  const { target, clientX: x, clientY: y, timeStamp: at, detail } = event;
  // Keys and screen readers press without a finger.
  if (detail === 0 || !(target instanceof Element)) return;
  const counts = isMeant({ x, y, at, touched: target });
  endTap({ x, y, at });
  if (counts) return;
  event.stopPropagation();
  event.preventDefault();
}

/** In a browser every press comes by a click, which the window hears first. */
export function TapGround({ children }: { children: ReactNode }) {
  useEffect(() => {
    const hearing = new AbortController();
    const options = { capture: true, signal: hearing.signal };
    window.addEventListener('mousedown', hearMouse, options);
    window.addEventListener('click', hearClick, options);
    // A browser takes a finger that scrolls away from the page.
    for (const scroll of ['pointercancel', 'wheel']) window.addEventListener(scroll, endScroll, options);
    return () => hearing.abort();
  }, []);
  return children;
}
