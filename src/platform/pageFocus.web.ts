import { useEffect, useInsertionEffect, useRef } from 'react';
import type { View } from 'react-native';

const HEADINGS = 'h1, h2, h3, [role="heading"]';

/** What is covered or gone can't keep the focus, though the browser may name it a moment longer. */
const isLost = (focused: Element | null) =>
  !focused || focused === document.body || focused.closest('[inert]') !== null;

function focus(element: HTMLElement) {
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

function focusHeading(heading: HTMLElement) {
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  focus(heading);
}

/**
 * A page that comes takes the focus with its heading, unless a field of its own has asked for it. One that comes back gives
 * it to what had led away.
 */
export function usePageFocus(isHere: boolean) {
  const page = useRef<View>(null);
  const wayOut = useRef<Element>(null);

  // Taken at once: the next page's fields may ask for the focus.
  useInsertionEffect(() => {
    if (!isHere) return;
    return () => {
      wayOut.current = document.activeElement;
    };
  }, [isHere]);

  useEffect(() => {
    const area: unknown = page.current;
    if (!isHere || !(area instanceof HTMLElement)) return;
    const name = area.querySelector('h1')?.textContent;
    document.title = name ? `${name} · Ruvo` : 'Ruvo';
    if (!isLost(document.activeElement)) return;
    const { current: before } = wayOut;
    if (before instanceof HTMLElement && area.contains(before) && focus(before)) return;
    const heading = area.querySelector<HTMLElement>(HEADINGS);
    if (heading) focusHeading(heading);
  }, [isHere]);

  return { page, heading: undefined };
}
