import { useForm } from '#/common/forms/useForm';
import { findBirthdayFault } from '#/foundation/age';
import { cleanName, findNameFault, findPhoneFault } from '#/foundation/entries';
import { formatPhoneNumber, getDigits } from '#/foundation/formatters';
import type { CustomerProps } from '#/state/actions/account/customerAccount';
import { useAppSelector } from '#/state/hooks';
import { getBirthdate } from '#/state/reducers/account/customer';
import { toCustomerProps } from '#/state/services/account/preferences';

/** The customer's own form, over what the account says. */
export function usePersonalInfo() {
  const customer = useAppSelector(state => state.customer);
  const birthdate = useAppSelector(getBirthdate) ?? null;
  const preferences = useAppSelector(state => state.session.preferences);

  const stored = {
    firstName: customer.firstName ?? '',
    lastName: customer.lastName ?? '',
    gender: customer.gender ?? '',
    phoneNumber: formatPhoneNumber(customer.phoneNumber) ?? '',
    birthdate,
    hasTobaccoOffers: customer.tobaccoloyaltyPreference === true,
  };
  const form = useForm(stored, values => {
    // What was taken once is no reason to refuse something else.
    const isNew = (name: keyof typeof stored) => values[name] !== stored[name];
    return {
      firstName: isNew('firstName') && findNameFault(values.firstName, 'first name'),
      lastName: isNew('lastName') && findNameFault(values.lastName, 'last name'),
      phoneNumber: isNew('phoneNumber') && findPhoneFault(values.phoneNumber),
      birthdate:
        isNew('birthdate') &&
        findBirthdayFault(values.birthdate, { isTobaccoWanted: values.hasTobaccoOffers, preferences }),
    };
  });

  /** Shows the names as they are saved, so that nothing is left to save afterwards. */
  function tidy() {
    const { firstName, lastName } = form.values;
    form.edit({ firstName: cleanName(firstName), lastName: cleanName(lastName) });
  }

  /** What changes, as the account takes it. The answer on tobacco goes along each time. */
  function getUpdatedProps(): CustomerProps {
    const { firstName, lastName, gender, phoneNumber, birthdate } = form.changes;
    return {
      ...toCustomerProps({ tobaccoloyaltyPreference: form.values.hasTobaccoOffers }),
      ...(firstName !== undefined && { firstName: cleanName(firstName) }),
      ...(lastName !== undefined && { lastName: cleanName(lastName) }),
      ...(gender !== undefined && { gender }),
      ...(phoneNumber !== undefined && { phoneNumber: getDigits(phoneNumber) }),
      ...(birthdate && { birthdate }),
    };
  }

  return { ...form, tidy, getUpdatedProps };
}
