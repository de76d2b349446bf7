import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';

let state = 'active';

NativeModules.AppState = {
  getConstants: () => ({ initialAppState: state }),
  getCurrentAppState: (tell: (now: object) => void) => tell({ app_state: state }),
  addListener() {},
  removeListeners() {},
};

export const isAppInFront = () => state === 'active';

export function setAppState(now: 'active' | 'background' | 'inactive') {
  state = now;
  DeviceEventEmitter.emit('appStateDidChange', { app_state: now });
}

/** What the system has asked the customer by itself. */
export const questions: string[] = [];

/** A question of the system's lies above the app, which goes away for it, and is back before it hears the answer. */
export async function ask(question: string, answer = () => {}) {
  questions.push(question);
  setAppState(Platform.OS === 'android' ? 'background' : 'inactive');
  await new Promise(done => setTimeout(done, 100));
  answer();
  setAppState('active');
  await new Promise(done => setTimeout(done, 20));
}
