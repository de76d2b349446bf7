import { Linking } from 'react-native';

/** Opens an address with whatever the phone has for it; fails when it has nothing. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

export const canOpenLink = (url: string): Promise<boolean> => Linking.canOpenURL(url);
