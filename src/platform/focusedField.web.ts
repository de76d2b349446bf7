/**
 * Both functions ask the document what has the focus. While that is nothing or the body, tell is
 * not called.
 */
type Place = { top: number; height: number };

export function measureFocusedField(tell: (place: Place) => void) {
  const focused = document.activeElement;
  if (!focused || focused === document.body) return;
  const { top, height } = focused.getBoundingClientRect();
  tell({ top, height });
}

export const hasFocusWithin = (view: unknown) => view instanceof Element && view.contains(document.activeElement);
