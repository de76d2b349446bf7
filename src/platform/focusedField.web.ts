type Place = { top: number; height: number };

export function measureFocusedField(tell: (place: Place) => void) {
  const focused = document.activeElement;
  if (!focused || focused === document.body) return;
  const { top, height } = focused.getBoundingClientRect();
  tell({ top, height });
}
