import { Alert } from 'react-native';

export type AlertButton = {
  text: string;
  onPress?: () => void;
  /** "cancel" is the way out without consequences, "destructive" the one that loses something. */
  style?: 'default' | 'cancel' | 'destructive';
};

/** The phone's own dialog. Without buttons it has the phone's single "OK". */
export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) =>
  Alert.alert(title, message, buttons);
