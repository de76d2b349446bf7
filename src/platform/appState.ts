import { AppState } from 'react-native';

/** "inactive" is the moment between the two, as when iOS shows a system dialog over the app. */
export type PhoneAppState = 'active' | 'background' | 'inactive' | 'unknown';

const KNOWN: readonly string[] = ['active', 'background', 'inactive'];
const isKnown = (state: string | null): state is PhoneAppState => state !== null && KNOWN.includes(state);
const named = (state: string | null): PhoneAppState => (isKnown(state) ? state : 'unknown');

export const getAppState = (): PhoneAppState => named(AppState.currentState);

export function onAppStateChange(listener: (state: PhoneAppState) => void) {
  const subscription = AppState.addEventListener('change', state => listener(named(state)));
  return { remove: () => subscription.remove() };
}
