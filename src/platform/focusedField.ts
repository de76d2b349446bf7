import { TextInput, type View } from 'react-native';

type Place = { top: number; height: number };

/** Measures the text field that has the focus, in the window. */
export function measureFocusedField(tell: (place: Place) => void) {
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_left, top, _width, height) => tell({ top, height }));
}

/** Whether that text field lies within the view. */
export function hasFocusWithin(view?: Pick<View, 'contains'> | null) {
  const field = TextInput.State.currentlyFocusedInput();
  return Boolean(field && view?.contains(field));
}
