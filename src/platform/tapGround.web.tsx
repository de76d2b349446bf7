import { type ReactNode, useEffect } from 'react';
import { endScroll, endTap, isMeant } from './secondTap';

/** Whether the next click counts. That is settled where the press begins: what it brings up itself can't make it a second one. */
let counts = true;

function hearMouse(event: MouseEvent) {
  const { target, clientX: x, clientY: y, timeStamp: at } = event;
  counts = !(target instanceof Element) || isMeant({ x, y, at, touched: target });
  // A second press leaves the focus where it is, and as a double click it would select what has just come.
  if (!counts) event.preventDefault();
}

function hearClick(event: MouseEvent) {
  const { clientX: x, clientY: y, timeStamp: at, detail } = event;
  // Keys and screen readers press without a finger.
  if (detail === 0) return;
  endTap({ x, y, at });
  if (!counts) {
    event.stopPropagation();
    event.preventDefault();
  }
  counts = true;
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
