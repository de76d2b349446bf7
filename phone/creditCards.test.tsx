/*
 * Walks from the gift cards to a first credit card, which takes a passcode from a letter before
 * the card's number. The phone's sheet and `Linking.openURL` are replaced beforehand, so the mail
 * app that would open is only noted in `openApps`. The passcode itself is read from the sandbox's
 * mail over HTTP.
 */
import { expect, it } from '@jest/globals';
import { Linking, NativeModules, Platform } from 'react-native';
import { openApps } from './outside';
import { fill, see, signIn, tap, type } from './walk';

/** The letter comes first, as it does to a customer. */
async function readPasscode() {
  const letters = await (await fetch(`http://${process.env.RUVO_SANDBOX_HOST}/sandbox/mail`)).json();
  // The subject begins with the passcode, so its first six characters are what the field takes.
  return letters[0].subject.slice(0, 6);
}

it('leads to the letter with the passcode for a first card, and takes both', async () => {
  // The iPhone's own sheet has the customer choose the first app.
  NativeModules.ActionSheetManager = {
    showActionSheetWithOptions: (_: object, choose: (at: number) => void) => choose(0),
  };
  Linking.openURL = async url => openApps.push(url);
  await signIn();
  await tap('SCAN');
  await tap(/^Add a Gift Card/);
  await tap('Get a new one');
  await tap(/^Pay With/);
  await tap(/^Add a Credit Card/);
  await tap('Continue');
  await see('Check Your Email');
  await tap('OPEN EMAIL APP');
  if (Platform.OS === 'android') await tap('Open in Mail');
  // Android opens an app by its package, here the second one of the played mail composer; iOS goes
  // by a URL scheme.
  expect(openApps).toEqual([Platform.OS === 'android' ? 'com.phone.email' : 'message://']);

  await type('Code with 6 digits', await readPasscode());
  await fill('Card Number', '4111111111111111');
});
