/*
 * Checks what fields tell the phone's autofill, and that a form bears being filled by it. The
 * first test draws a single field for each kind, and reads the props that arrive at the native
 * view, since the phone goes by those. The second fills two fields of the credit card form in one
 * go.
 */
import { afterEach, expect, it } from '@jest/globals';
import { act, cleanup, render, screen } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '../src/appStore';
import { FormField } from '../src/common/forms/FormField';
import type { FieldKind } from '../src/common/forms/fieldKinds';
import { EditCreditCardScreen } from '../src/pay/manage-credit-cards/EditCreditCard';
import { createTestNavigation } from '../src/router/screen.testing';
import { viewOf } from './finger';

afterEach(cleanup);

// React Native knows some fields by the names of the web alone, and takes others for something else.
it.each<[FieldKind, string, string]>([
  ['lastName', 'name-family', 'familyName'],
  ['phone', 'tel-national', 'telephoneNumber'],
  ['street', 'street-address', 'streetAddressLine1'],
  ['street2', 'postal-address-extended', 'streetAddressLine2'],
  ['city', 'postal-address-locality', 'addressCity'],
])('tells the phone what it may fill into a field for %s', (kind, android, ios) => {
  render(<FormField kind={kind} label="Field" value="" onEdit={() => {}} />);
  const { props } = viewOf(screen.getByLabelText('Field'));
  expect(props).toMatchObject(Platform.OS === 'ios' ? { textContentType: ios } : { autoComplete: android });
});

it('keeps all that the phone fills in at once', async () => {
  const { navigation } = createTestNavigation({ lastFour: '4242' });
  render(
    <Provider store={store}>
      <EditCreditCardScreen navigation={navigation} />
    </Provider>,
  );
  const [name, month] = ['Card Nickname', 'Expiration month, MM'].map(label => viewOf(screen.getByLabelText(label)));
  // Both edits come in the same turn. An edit that built on the form as it was last drawn could
  // undo the one before it.
  await act(async () => {
    name?.type('Travel');
    month?.type('07');
  });
  // The nickname was typed first, so finding it beside `lastFour` shows that the month didn't wipe
  // it out.
  screen.getByText('Travel xx4242');
});
