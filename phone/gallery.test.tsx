/*
 * Opens the gallery in place of the usual app and touches all that can be touched. There is
 * nothing to expect of a single touch: a fault shows when something throws, or when `complaints`
 * finds an error reported. The app is opened once for all tests, so each has to close what it
 * opened and wait for the heading.
 */
import { beforeAll, expect, it, jest } from '@jest/globals';
import { waitFor, within } from '@testing-library/react-native/pure';
import { AccessibilityInfo } from 'react-native';
import { opens } from '../src/gallery/opens';
import { dismissActionSheetModalAction, dismissModalAction } from '../src/state/actions/app/modal';
import { getDispatch } from '../src/state/storeRef';
import { expected } from './complaints';
import { touch, viewOf } from './finger';
import { allControls, openApp, see, seeNoMore, tap } from './walk';

// Jest lifts this above the imports, so the wish stands before the app is loaded.
jest.mock('../src/platform/galleryWish', () => ({ wantsGallery: true }));

const HEADING = 'Dialogs and sheets';

// All its lists stand on one page.
expected.push(/^VirtualizedLists should never be nested/);

const pressAll = async (controls = allControls()) => {
  // All views are looked up before the first touch, since a touch may take others away; `touch`
  // passes over those that are gone.
  for (const view of controls.map(viewOf)) await touch(view);
};

beforeAll(async () => {
  openApp();
  await see(HEADING);
});

it('draws every widget, dialog and sheet, and each bears a touch', async () => {
  // The entries that open something, known by names that end in `_MODAL`, wait for the loop below,
  // as what they open would cover the rest.
  await pressAll(allControls().filter(control => !within(control).queryByText(/_MODAL$/)));

  for (const { name } of opens) {
    await tap(name);
    await seeNoMore(HEADING);
    await pressAll();
    // The entry may have opened a dialog or an action sheet, so both are dismissed.
    getDispatch()(dismissModalAction());
    getDispatch()(dismissActionSheetModalAction());
    await see(HEADING);
  }
});

it.each([
  ['ORDER_CONFIRMATION_MODAL', 'Are you sure you want to leave?'],
  ['REWARDS_LOADING_MODAL', 'Adding Your Reward'],
  ['CVV_MODAL', /^Visa/],
])('leads a screen reader to the name of %s', async (name, words) => {
  const { calls } = jest.mocked(AccessibilityInfo.sendAccessibilityEvent).mock;
  await tap(name);
  const text = viewOf(await see(words));
  // It has to be the very view, not one that looks the same, and the last that the reader was sent
  // to.
  await waitFor(() => expect(Object.is(calls.at(-1)?.[0], text)).toBe(true));
  getDispatch()(dismissModalAction());
  await see(HEADING);
});
