import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  getCustomerAccountSuccessAction,
  updateCustomerAccountFailureAction,
} from '#/state/actions/account/customerAccount';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { EditPersonalInformationScreen } from './EditPersonalInformation';

const ann = {
  customerId: '100021',
  firstName: 'Ann',
  lastName: 'Hartley',
  phoneNumber: '5155550100',
  birthDay: 14,
  birthMonth: 'MAY',
  birthYear: 1990,
};

function openForm(change: object = {}) {
  const store = startStore();
  const preferences = [{ preferenceCategory: 'age.verification.enabled', description: 'on' }];
  store.dispatch(getAppPreferenceSuccessAction({ preferences }));
  store.dispatch(getCustomerAccountSuccessAction({ ...ann, ...change }));
  const { navigation } = createTestNavigation();
  drawScreen(store, <EditPersonalInformationScreen navigation={navigation} />);
  store.dispatched.length = 0;
  return { ...store, leave: () => act(() => navigation.getParam('backHandler', () => {})()) };
}

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

it('sends only what has changed, as the account takes it', async () => {
  const { dispatched } = openForm();
  type('First Name', ' José ');
  type('Phone Number (Optional)', '');
  await press('Save');
  expect(dispatched).toMatchObject([{ type: 'UPDATE_CUSTOMER_ACCOUNT', after: { closes: 'Screen' } }]);
  expect(dispatched[0]).toHaveProperty('customerProps', {
    firstName: 'José',
    phoneNumber: '',
    preferences: [{ preferenceCategory: 'TOBACCOLOYALTYPREFERENCE', description: 'NO' }],
    verifications: [{ verificationResponse: 'NO', verificationType: 'TOBACCO_AGE' }],
  });
});

it('leaves at once where nothing has changed, and asks where a save has failed', () => {
  const { dispatch, dispatched, leave } = openForm();
  leave();
  expect(dispatched).toEqual([{ type: 'CLEAR_PROFILE_ERROR', closes: 'Screen' }]);

  type('First Name', 'Anna');
  act(() => void dispatch(updateCustomerAccountFailureAction({ error: 'SE500' })));
  leave();
  expect(dispatched.at(-1)).toMatchObject({ modalName: 'SAVE_WARNING_MODAL' });
});

it.each([
  ['by "Save"', 'save'],
  ['by "Yes" on leaving', 'leave'],
  ['on the way to the age verification', 'verify'],
])('takes no wrong phone number %s', async (_, way) => {
  const { dispatched, leave } = openForm();
  type('Phone Number (Optional)', '515');
  if (way === 'save') await press('Save');
  if (way === 'verify') fireEvent.click(screen.getByText('Verify My Age'));
  if (way === 'leave') {
    leave();
    const question = dispatched.at(-1);
    expect(question).toMatchObject({ modalName: 'SAVE_WARNING_MODAL' });
    if (question?.type === 'OPEN_MODAL') act(() => Reflect.get(question.modalProps ?? {}, 'saveAction')());
  }
  expect(dispatched.map(({ type }) => type)).not.toContain('UPDATE_CUSTOMER_ACCOUNT');
  expect(screen.getAllByText('Please enter a valid phone number.').length).toBeGreaterThan(0);
});

it('lets nobody change a birthday that was proved', () => {
  openForm({ verifications: [{ verificationStatus: 'VERIFIED', verificationMethod: 'VERATAD' }] });
  expect(screen.queryByText('May 14, 1990')).not.toBeNull();
  expect(screen.queryByRole('button', { name: /^Birthday/ })).toBeNull();
});
