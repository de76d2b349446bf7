/** A browser shows no such keyboard, and so nothing on it. */
export const KeyboardAccessory = () => null;

export const hasKeyboardAccessory = false;
