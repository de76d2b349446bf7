import type { PhoneAppState } from './appState';
import { createListeners } from './listeners';
import { onFrameMessage } from './phoneFrame.web';
import { PERMISSIONS_KEY } from './playedPhone.web';

const changes = createListeners<[PhoneAppState]>();

let isLeft = false;
const now = (): PhoneAppState => (isLeft || document.visibilityState === 'hidden' ? 'background' : 'active');
// A tab that opens behind others starts all the same, to be ready when somebody looks.
let state: PhoneAppState = 'active';

function update() {
  if (state === now()) return;
  state = now();
  changes.call(state);
}

document.addEventListener('visibilitychange', update);
onFrameMessage('leaveApp', () => {
  isLeft = true;
  update();
});
onFrameMessage('returnToApp', () => {
  isLeft = false;
  update();
});

// Permissions are changed in the phone's settings, for which the customer leaves the app and comes back to it.
window.addEventListener('storage', ({ key }) => {
  if (key !== PERMISSIONS_KEY || state === 'background') return;
  changes.call('background');
  changes.call('active');
});

export const getAppState = () => state;

export const onAppStateChange = (listener: (state: PhoneAppState) => void) => changes.add(listener);
