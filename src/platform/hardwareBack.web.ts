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

export const leaveApp = () => tellFrame('leaveApp');

function press() {
  const isHandled = registrations.some(({ listener }) => listener());
  // An iPhone has no such button: there only the Escape key gets here, and it never leaves the app.
  if (!isHandled && phone.os !== 'ios') leaveApp();
}

onFrameMessage('hardwareBack', press);
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.defaultPrevented) press();
});
