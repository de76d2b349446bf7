import { dismissKeyboard } from './keyboard';
import { phone } from './phone';
import { onFrameMessage, tellFrame } from './phoneFrame.web';

type Registration = { listener: () => boolean };
let registrations: readonly Registration[] = [];

export function onHardwareBack(listener: () => boolean) {
  const registration = { listener };
  registrations = [registration, ...registrations];
  return {
    remove: () => {
      registrations = registrations.filter(other => other !== registration);
    },
  };
}

const leaveApp = () => tellFrame('leaveApp');

function press() {
  const isHandled = registrations.some(({ listener }) => listener());
  // An iPhone has no such button: there only the Escape key gets here, and it never leaves the app.
  if (!isHandled && phone.os !== 'ios') leaveApp();
}

onFrameMessage('hardwareBack', press);
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.defaultPrevented) press();
});

const findField = ({ target }: Event) =>
  target instanceof HTMLElement && target.matches(':read-write') ? target : null;

// A text field keeps its keys to itself. As on a phone, the first press closes its keyboard, and the next goes back. What stands
// in a dialog must not keep it open.
window.addEventListener(
  'keydown',
  event => {
    const field = findField(event);
    if (event.key !== 'Escape' || event.isComposing || !field) return;
    event.stopPropagation();
    if (field.closest('[role="dialog"]')) press();
    else dismissKeyboard();
  },
  { capture: true },
);
