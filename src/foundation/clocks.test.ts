/*
 * Moves a phone from Chicago to Denver and back, and checks that times and greetings follow.
 */
import { expect, it, vi } from 'vitest';
import { setPhoneClock, withPhoneClock } from './phoneClock.testing';

withPhoneClock('America/Chicago', '2025-05-02T17:30:00Z');

it('goes by the zone that the phone has come to, though its engine stays in the first one', async () => {
  // The first zone is read as the module loads, so it has to load after the clock is set.
  vi.resetModules();
  const { followPhoneZone } = await import('./clocks');
  const { now } = await import('./dates');
  const { getGreetingMessage } = await import('./commonUtils');
  // Holds the engine at Chicago's 300 minutes behind UTC throughout.
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(300);
  const told = () => [now().format('h:mm A Z'), getGreetingMessage()];
  const atHome = ['12:30 PM -05:00', "Let's do lunch!"];
  expect(told()).toEqual(atHome);

  setPhoneClock('America/Denver', '2025-05-02T17:30:00Z');
  followPhoneZone();
  expect(told()).toEqual(['11:30 AM -06:00', 'Good morning!']);

  setPhoneClock('America/Chicago', '2025-05-02T17:30:00Z');
  followPhoneZone();
  expect(told()).toEqual(atHome);
});
