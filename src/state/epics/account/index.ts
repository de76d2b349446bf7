import type { EpicTable } from '#/state/epics/epicOrder';
import {
  deleteCustomerAccount,
  getCustomerAccount,
  updateAccountPreferences,
} from '#/state/services/account/customerAccount';
import {
  createDeleteCustomerAccountEpic,
  createGetCustomerAccountEpic,
  createUpdateAccountPreferencesEpic,
} from './customerAccount';

export const accountEpics = {
  createGetCustomerAccountEpic: createGetCustomerAccountEpic(getCustomerAccount),
  createDeleteCustomerAccountEpic: createDeleteCustomerAccountEpic(deleteCustomerAccount),
  createUpdateAccountPreferencesEpic: createUpdateAccountPreferencesEpic(updateAccountPreferences),
} satisfies EpicTable;
