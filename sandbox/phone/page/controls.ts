/*
 * Describes the phone's buttons and switches as data that Panel draws. Each entry reads the phone
 * it is given and calls a method on it, so nothing here holds state.
 */
import type { IconName } from './Icon';
import type { Phone } from './usePhone';

type Press = {
  icon: IconName;
  /**
   * A function, because some labels change with the phone's state.
   */
  label: (phone: Phone) => string;
  /** The phone has no such button now. */
  isMissing?: (phone: Phone) => boolean;
  press: (phone: Phone) => void;
};

type Switch = {
  icon: IconName;
  label: string;
  isOn: (phone: Phone) => boolean;
  /**
   * Gets the state that is wanted, not a signal to toggle: Panel passes the opposite of isOn.
   */
  set: (phone: Phone, isOn: boolean) => void;
};

/** What a phone has and a browser lacks. A feature that needs another button adds its line here. */
export const presses: Press[] = [
  {
    icon: 'back',
    label: () => 'Back',
    // An iPhone has no such button, and outside the app there is nothing to go back in.
    isMissing: ({ os, isInApp }) => os === 'ios' || !isInApp,
    press: phone => phone.tellApp('hardwareBack'),
  },
  {
    icon: 'home',
    label: ({ isInApp }) => (isInApp ? 'Leave the app' : 'Return to the app'),
    press: phone => (phone.isInApp ? phone.leaveApp() : phone.returnToApp()),
  },
  {
    icon: 'close',
    label: () => 'Close the app',
    isMissing: phone => !phone.isRunning,
    press: phone => phone.closeApp(),
  },
  {
    icon: 'car',
    label: ({ car }) => (car.isAway ? 'Drive back home' : 'Drive to your order’s lane'),
    // Once away, the car can drive home even if no order awaits it any more; at home it needs an
    // order.
    isMissing: ({ car }) => !car.isAway && !car.isAwaited,
    press: ({ car }) => car.drive(),
  },
  { icon: 'reset', label: () => 'Start afresh', press: phone => phone.reset() },
];

export const switches: Switch[] = [
  { icon: 'network', label: 'Network', isOn: phone => phone.isOnline, set: (phone, isOn) => phone.setOnline(isOn) },
  {
    icon: 'location',
    label: 'Location allowed',
    isOn: phone => phone.mayLocate,
    set: (phone, isOn) => phone.setMayLocate(isOn),
  },
  {
    icon: 'location',
    label: '… all the time',
    isOn: phone => phone.mayLocateAlways,
    set: (phone, isOn) => phone.setMayLocateAlways(isOn),
  },
  {
    icon: 'bell',
    label: 'Notifications allowed',
    isOn: phone => phone.maySend,
    set: (phone, isOn) => phone.setMaySend(isOn),
  },
];
