import { useEffect, useInsertionEffect, useRef } from 'react';
import type { Text, View } from 'react-native';
import { focus, focusPage } from './pageFocus.web';

const FOCUSABLE = 'button, input, textarea, select, a[href], [tabindex]:not([tabindex="-1"])';

const canTake = (element: HTMLElement) =>
  !element.matches(':disabled, [aria-disabled="true"]') && !element.closest('[inert]');

const focusableIn = (area: HTMLElement) => [...area.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(canTake);

/** A browser's reads what has the focus. */
export const readFrom = (_name: Text | null) => {};

/** Keeps the keyboard within the view while it is in use, and gives the focus back afterwards. */
export function useFocusTrap(isActive: boolean) {
  const view = useRef<View>(null);
  const before = useRef<Element>(null);

  // Taken at once: what is covered now can't keep the focus, and a field of the view may ask for it.
  useInsertionEffect(() => {
    if (isActive) before.current = document.activeElement;
  }, [isActive]);

  useEffect(() => {
    const area: unknown = view.current;
    if (!isActive || !(area instanceof HTMLElement)) return;
    area.tabIndex = -1;
    area.style.outline = 'none';
    if (!area.contains(document.activeElement)) area.focus({ preventScroll: true });

    const goRound = (event: KeyboardEvent) => {
      // Something above it has the keyboard.
      if (event.key !== 'Tab' || area.closest('[inert]')) return;
      const fields = focusableIn(area);
      const first = fields[0];
      const last = fields.at(-1);
      const focused = document.activeElement;
      const isOutside = !area.contains(focused) || focused === area;
      const next = event.shiftKey ? (focused === first || isOutside) && last : (focused === last || isOutside) && first;
      if (!next && first) return;
      event.preventDefault();
      if (next) next.focus();
    };
    // On its way down: text fields keep their keys from going up.
    document.addEventListener('keydown', goRound, { capture: true });
    return () => {
      document.removeEventListener('keydown', goRound, { capture: true });
      if (focus(before.current)) return;
      // The page beneath is another one by now.
      if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
      focusPage();
    };
  }, [isActive]);

  return view;
}
