import { InputAccessoryView } from 'react-native';
import { phone } from './phone';

/** Stands on an iPhone's keyboard while a field that names it has the focus. */
export const KeyboardAccessory = InputAccessoryView;

/** Elsewhere what belongs on the keyboard has to stand on the page. */
export const hasKeyboardAccessory = phone.os === 'ios';
