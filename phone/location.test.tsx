import { expect, it } from '@jest/globals';
import { expected } from './complaints';
import { questions, setAppState } from './native/appState';
import { leave } from './outside';
import { see, signIn, tap, type } from './walk';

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

it('lets the phone’s own switch be off until the customer looks for the phone', async () => {
  Object.assign(leave, { isGiven: true, isOn: false });
  questions.length = 0;
  // From the phone's settings.
  setAppState('background');
  setAppState('active');
  await tap('HOME');
  await tap('FUEL');
  await see('We don’t know yet where you are.');
  expect(questions).toEqual([]);
});
