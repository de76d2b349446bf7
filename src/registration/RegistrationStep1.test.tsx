/*
 * Checks the name page against a test store: odd characters are pointed out yet accepted, and the
 * header's arrow empties the draft while the page keeps its text.
 */
import { screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, it } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { loadAuth0UserDetailsAction } from '#/state/actions/account/registration';
import { startStore } from '#/state/store.testing';
import { RegistrationStep1Screen } from './RegistrationStep1';

/**
 * Has to match the hint in `nameField` word for word.
 */
const STRANGE = 'Please enter valid characters only.';

function openForm() {
  const store = startStore();
  // Filled in before the page is drawn, because the screen copies the draft at mount.
  store.dispatch(loadAuth0UserDetailsAction({ email: 'dora@example.com', firstName: 'Dora', lastName: 'Lind' }));
  const { navigation, actions } = createTestNavigation();
  drawScreen(store, <RegistrationStep1Screen navigation={navigation} />);
  return { store, actions };
}

it('names characters that no name has while they are typed, and takes the name all the same', async () => {
  const { store, actions } = openForm();
  const firstName = screen.getByLabelText('First Name');
  await userEvent.type(firstName, '@');
  screen.getByText(STRANGE);
  press('Next');
  // Typing adds to the name that was filled in, so "Dora" and "@" make "Dora@".
  expect(store.getState().newCustomer.customerDetailsStep1.firstName).toBe('Dora@');
  expect(actions.at(-1)).toMatchObject({ routeName: 'RegistrationStep2' });

  // An empty field has no odd characters, so the hint must go.
  await userEvent.clear(firstName);
  expect(screen.queryByText(STRANGE)).toBeNull();
});

it('forgets who was about to register at the header’s arrow', () => {
  const { store } = openForm();
  // The arrow lives in the navigation options, outside the page, and so is drawn separately on the
  // same store.
  drawScreen(store, RegistrationStep1Screen.navigationOptions.headerLeft);
  press('Back');
  expect(store.getState().newCustomer.customerDetailsStep1.emailAddress).toBe('');
  // The page is still in sight while it leaves.
  screen.getByText('dora@example.com');
  expect(store.dispatched.at(-1)).toMatchObject({ type: 'BACK' });
});
