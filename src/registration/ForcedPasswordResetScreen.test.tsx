/*
 * Checks which explanation the page gives for an error code, and that its contact link opens the
 * web view.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { startStore } from '#/state/store.testing';
import { ForcedPasswordResetScreen } from './ForcedPasswordResetScreen';

// Each row has a code, the heading it leads to and whether a contact link is expected. The last
// two rows share a heading: an unlisted code and a missing one both get the general explanation.
it.each([
  ['password_reset_required', 'Reset your password', false],
  ['user is blocked', 'Your account is blocked', true],
  ['access_denied', 'Access unavailable', true],
  ['AUTH0_NETWORK_ERROR', 'Access temporarily unavailable', false],
  [undefined, 'Access temporarily unavailable', false],
])('explains %s, and offers help where there is some', (error_code, title, hasHelp) => {
  const { navigation, actions } = createTestNavigation({ error_code });
  drawScreen(startStore(), <ForcedPasswordResetScreen navigation={navigation} />);
  expect(screen.getByRole('heading').textContent).toBe(title);
  const help = screen.queryByRole('link', { name: 'contact us' });
  expect(help !== null).toBe(hasHelp);
  // Rows without a link are finished here; the others go on to press it.
  if (!help) return;
  fireEvent.click(help);
  expect(actions).toMatchObject([{ type: 'NAVIGATE', routeName: 'WebView' }]);
});
