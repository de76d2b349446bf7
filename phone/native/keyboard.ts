import { DeviceEventEmitter, Dimensions, Platform } from 'react-native';

type Field = { props: { editable?: boolean }; bubble: (name: 'onFocus' | 'onBlur') => void };

const HEIGHT = 300;
/** Going from one field to the next leaves the keyboard up: a phone decides once they have settled. */
const SETTLE_MS = 20;

let focused: Field | undefined;
let isUp = false;
let timer: ReturnType<typeof setTimeout> | undefined;

export const hasFocus = (view: Field) => focused === view;
export const isKeyboardUp = () => isUp;

/** The keyboard comes up from below, or goes. `top`: where it ends above the lower edge, if that isn't its height. */
export function moveKeyboard(isOpen: boolean, height = isOpen ? HEIGHT : 0, top = height) {
  isUp = isOpen;
  const window = Dimensions.get('window');
  const endCoordinates = { screenX: 0, screenY: window.height - top, width: window.width, height };
  const event = { duration: 0, easing: 'keyboard', endCoordinates };
  const end = isOpen ? 'Show' : 'Hide';
  const moves = [`keyboardDid${end}`];
  if (Platform.OS === 'ios') moves.unshift('keyboardWillChangeFrame', `keyboardWill${end}`);
  for (const move of moves) DeviceEventEmitter.emit(move, event);
}

function settle() {
  clearTimeout(timer);
  timer = setTimeout(() => Boolean(focused) !== isUp && moveKeyboard(Boolean(focused)), SETTLE_MS);
}

/** Also by a finger. Android brings back a keyboard that Back had hidden. */
export function takeFocus(field: Field) {
  if (field.props.editable === false) return;
  if (focused !== field) {
    if (focused) dropFocus(focused);
    focused = field;
    field.bubble('onFocus');
  }
  settle();
}

export function dropFocus(field: Field) {
  if (focused !== field) return;
  focused = undefined;
  field.bubble('onBlur');
  settle();
}

/** Android's Back hides the keyboard and leaves the focus in the field; an iPhone's keyboard goes with the focus alone. */
export function hideKeyboard() {
  clearTimeout(timer);
  if (Platform.OS === 'ios') {
    if (focused) dropFocus(focused);
  } else if (isUp) moveKeyboard(false);
}
