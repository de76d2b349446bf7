/*
 * Follows a customer who refuses the location, switches it off, allows it, or shares it only
 * roughly. The tests are one story in one app: the first signs in, and each later one goes on from
 * the page and the settings it finds, so none of those can run alone or in another order. `leave`
 * holds what the played phone allows, and `questions` what it has asked.
 */
import { expect, it, jest } from '@jest/globals';
import { Alert, Linking, Platform } from 'react-native';
import { expected } from './complaints';
import { questions, setAppState } from './native/appState';
import { leave } from './outside';
import { see, seeNoMore, signIn, tap, type } from './walk';

expected.push(/^reported Error: Current location is unavailable/);

it('finds a store for fuel by its town for who refuses the location, and doesn’t ask again', async () => {
  leave.isGiven = false;
  await signIn();
  await tap('FUEL');
  await tap('Select a Store to Start Fueling');
  await type('Search for a place', 'Tansy');
  await tap(/^Tansy Creek High School/);
  await tap(/^RUVO #2133/);
  await see('Activate Pump in App');
  expect(questions).toEqual(['May Ruvo use the location?']);
});

/** The customer changes it in the phone's settings, and comes back. */
function change(changed: Partial<typeof leave>) {
  // The change falls between leaving and coming back, so an app that looks again on 'active' finds
  // it made.
  setAppState('background');
  Object.assign(leave, changed);
  setAppState('active');
}

it('lets the phone’s own switch be off until the customer looks for the phone', async () => {
  // Emptied in place, since this very array is the one that gathers the questions.
  questions.length = 0;
  change({ isGiven: true, isOn: false });
  await tap('HOME');
  await tap('FUEL');
  await see('We don’t know yet where you are.');
  expect(questions).toEqual([]);
});

it('goes on by itself once the settings allow what was refused for good', async () => {
  change({ isGiven: false, isOn: true });
  await see('Unable to Locate Store');
  // Opening the settings already makes the change and comes back, so no tap is needed after
  // UPDATE.
  Linking.openSettings = async () => change({ isGiven: true });
  await tap(/^UPDATE/);
  await see('Activate Pump in App');
});

const isAndroid = Platform.OS === 'android';
const TO_EXACT = 'Change to precise location?';

it('has the stores at hand for who shares the exact location once Android asks for it', async () => {
  questions.length = 0;
  // On Android the question that follows is answered with the exact location. On iOS none is
  // expected, so there a second visit to the settings makes it exact.
  change({ isRough: true, staysRough: !isAndroid });
  await tap('HOME');
  await tap('FUEL');
  if (!isAndroid) change({ isRough: false });
  await see('Activate Pump in App');
  expect(questions).toEqual(isAndroid ? [TO_EXACT] : []);
});

it('says to who keeps the location rough that the exact one is off, and leads to the settings', async () => {
  // Presses the last button as soon as the alert comes, so `Linking.openSettings` has to be
  // replaced before the tap that brings it.
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons?.at(-1)?.onPress?.());
  questions.length = 0;
  change({ isRough: true, staysRough: true });
  await see('Unable to Locate Store');
  // Changes nothing, but leaves the app and comes back once more: Android's question must still
  // have been asked only once at the end.
  change({});
  Linking.openSettings = async () => change({ isRough: false });
  await tap('Select a Store to Start Fueling');
  await tap('Use my current location');
  await seeNoMore('Use my current location');
  expect(alert.mock.calls).toEqual([
    ['Location Access', expect.stringMatching(/exact location is off/), expect.anything()],
  ]);
  expect(questions).toEqual(isAndroid ? [TO_EXACT] : []);
});
