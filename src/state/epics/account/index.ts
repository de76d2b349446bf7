/*
 * Puts together the table of account epics by handing the service functions to the factories that
 * need them. The epics' own modules import those services as types only or take them as arguments,
 * so this is where the two meet, and a test can build the same epic around another function.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { getVerifyAgeUrl } from '#/state/services/account/ageVerification';
import { getAssociateStatus, linkAssociate } from '#/state/services/account/associates';
import {
  deleteCustomerAccount,
  getCustomerAccount,
  updateCustomerAccount,
} from '#/state/services/account/customerAccount';
import { createAccount, postVerifyEmail, resendEmail } from '#/state/services/account/registration';
import {
  getChangePasswordUrl,
  getEnableMfaUrl,
  getSocialEnrollments,
  unlinkSocialEnrollment,
} from '#/state/services/account/signIn';
import { reAuthorize } from '#/state/services/session/tokenRefresh';
import { createGetVerifyAgeUrlEpic, heedProvedAgeEpic } from './ageVerification';
import { createGetAssociateStatusEpic, createLinkAssociateEpic } from './associates';
import * as account from './customerAccount';
import { createUpdateEmailAddressEpic } from './emailAddress';
import { createAccountEpic, createResendEmailEpic, createVerifyEmailEpic } from './registration';
import * as signIn from './signIn';

/**
 * The factories run once, when the module is loaded. `updateCustomerAccount` is shared by three
 * epics: saving the account, the email address and the preferences. `heedProvedAgeEpic` is an epic
 * already and goes in without a call; the other entries are results of factories. `satisfies`
 * checks the table against `EpicTable` but keeps its exact keys in the type, so a misspelt key
 * stays visible to whoever uses it.
 */
export const accountEpics = {
  createGetCustomerAccountEpic: account.createGetCustomerAccountEpic(getCustomerAccount),
  createDeleteCustomerAccountEpic: account.createDeleteCustomerAccountEpic(deleteCustomerAccount),
  createUpdateCustomerAccountEpic: account.createUpdateCustomerAccountEpic(updateCustomerAccount),
  createUpdateEmailAddressEpic: createUpdateEmailAddressEpic(updateCustomerAccount, getCustomerAccount),
  createUpdateAccountPreferencesEpic: account.createUpdateAccountPreferencesEpic(updateCustomerAccount),
  createClearProfileErrorEpic: account.createClearProfileErrorEpic(),
  createGetVerifyAgeUrlEpic: createGetVerifyAgeUrlEpic(getVerifyAgeUrl),
  ownHeedProvedAgeEpic: heedProvedAgeEpic,
  createGetAssociateStatusEpic: createGetAssociateStatusEpic(getAssociateStatus),
  createLinkAssociateEpic: createLinkAssociateEpic(linkAssociate, getAssociateStatus),
  createAccountEpic: createAccountEpic(createAccount),
  createResendEmailEpic: createResendEmailEpic(resendEmail),
  createVerifyEmailEpic: createVerifyEmailEpic(postVerifyEmail),
  createGetSocialEnrollments: signIn.createGetSocialEnrollments(getSocialEnrollments),
  createUnlinkSocialAccount: signIn.createUnlinkSocialAccount(unlinkSocialEnrollment),
  createChangePasswordEpic: signIn.createChangePasswordEpic(getChangePasswordUrl),
  ownCheckMfaEpic: signIn.createCheckMfaEpic(reAuthorize),
  createEnableMfaEpic: signIn.createEnableMfaEpic(getEnableMfaUrl),
} satisfies EpicTable;
