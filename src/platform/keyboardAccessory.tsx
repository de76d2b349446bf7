import { InputAccessoryView } from 'react-native';

/** Stands on an iPhone's keyboard while a field that names it has the focus. */
export const KeyboardAccessory = InputAccessoryView;
