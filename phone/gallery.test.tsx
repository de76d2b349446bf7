import { it, jest } from '@jest/globals';
import { within } from '@testing-library/react-native/pure';
import { opens } from '../src/gallery/opens';
import { dismissActionSheetModalAction, dismissModalAction } from '../src/state/actions/app/modal';
import { getDispatch } from '../src/state/storeRef';
import { expected } from './complaints';
import { touch, viewOf } from './finger';
import { allControls, openApp, see, seeNoMore, tap } from './walk';

jest.mock('../src/platform/galleryWish', () => ({ wantsGallery: true }));

const HEADING = 'Dialogs and sheets';

// All its lists stand on one page.
expected.push(/^VirtualizedLists should never be nested/);

const pressAll = async (controls = allControls()) => {
  for (const view of controls.map(viewOf)) await touch(view);
};

it('draws every widget, dialog and sheet, and each bears a touch', async () => {
  openApp();
  await see(HEADING);
  await pressAll(allControls().filter(control => !within(control).queryByText(/_MODAL$/)));

  for (const { name } of opens) {
    await tap(name);
    await seeNoMore(HEADING);
    await pressAll();
    getDispatch()(dismissModalAction());
    getDispatch()(dismissActionSheetModalAction());
    await see(HEADING);
  }
});
