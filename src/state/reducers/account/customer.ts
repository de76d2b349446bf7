/*
 * Holds what the app knows of the customer: account fields, preferences, proof of age and linked
 * social accounts. An account that was read is broken down on its way in, the list of preferences
 * into single flags and the proofs into a verdict, so that readers needn't search lists. A change
 * sets isLoading when it is requested, and its success or failure clears it; the new values enter
 * the state only on success. A read sets or clears the error but leaves isLoading alone. A logout
 * puts back the initial state.
 */
import { createBirthdate, toBirthday } from '#/foundation/age';
import { isTobaccoOptInVisible, shouldShowVerifyAgeLink } from '#/foundation/commonUtils';
import { DonationRoundupValues, Preferences, VerificationMethod, VerificationStatus } from '#/foundation/constants';
import { type ApiError, emailAlreadyUsedError } from '#/foundation/errors';
import { isDeepEqual } from '#/foundation/isDeepEqual';
import { entriesOf } from '#/foundation/sent';
import type { AppAction } from '#/state/actions';
import { UPDATE_IS_AGE_VERIFIED } from '#/state/actions/account/ageVerification';
import * as account from '#/state/actions/account/customerAccount';
import {
  GET_SOCIAL_ENROLLMENTS_SUCCESS,
  type SocialIdentity,
  UNLINK_SOCIAL_ACCOUNT_SUCCESS,
} from '#/state/actions/account/signIn';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { idle } from '#/state/reducers/attempt';
import type { RootState } from '#/state/storeRef';

/** How far the customer's age is proved, and what follows from it. */
type VerificationCategory = {
  /**
   * This and the method are absent if UPDATE_IS_AGE_VERIFIED came before the account was read,
   * since that case adds only the two flags below.
   */
  verificationStatus?: string | null;
  verificationMethod?: string | null;
  /**
   * isAgeVerified rests on this flag: an explicit false means that the proof is complete.
   */
  shouldShowVerifyAgeLink: boolean;
  isTobaccoOptInVisible: boolean;
};

/**
 * null means that nothing is known or that the word wasn't understood, while false is a no.
 * roundupPreference differs: once the list names it, an unclear word makes it false.
 */
type PreferenceFlags = {
  emailPreference: boolean | null;
  pushPreference: boolean | null;
  communicationPreference: string | null;
  displayStoreNumber: boolean | null;
  roundupPreference: boolean | null;
  sweepstakesPreference: boolean | null;
  tobaccoloyaltyPreference: boolean | null;
};

/**
 * The raw proofs are left out, because the state holds the verdict drawn from them in
 * verificationCategory.
 */
type CustomerState = Omit<account.CustomerAccountReply, 'verifications'> &
  PreferenceFlags & {
    /** How analytics know the customer. */
    altCustomerId: string | null;
    /**
     * Stored without the email addresses that the reply may carry.
     */
    socialEnrollments: readonly SocialIdentity[];
    /** Nothing until the account has been read: nobody is of age before that. */
    verificationCategory: VerificationCategory | null;
    /** A change is on its way. */
    isLoading: boolean;
    /** What the last request failed with. */
    error: ApiError | null;
  };

/**
 * A logout returns to these values too, so a field that is added to the state needs its start
 * value here, or the next customer would find the last one's.
 */
const initialState: CustomerState = {
  customerId: null,
  firstName: '',
  lastName: '',
  emailAddress: null,
  phoneNumber: null,
  gender: null,
  birthDay: null,
  birthMonth: null,
  birthYear: null,
  preferences: null,
  emailPreference: null,
  pushPreference: null,
  communicationPreference: 'neither',
  displayStoreNumber: null,
  roundupPreference: null,
  sweepstakesPreference: null,
  tobaccoloyaltyPreference: false,
  altCustomerId: null,
  socialEnrollments: [],
  verificationCategory: null,
  isLoading: false,
  error: null,
};

/**
 * Used when the account names no proof, so that an account without one still gets a verdict.
 */
const unverified = {
  verificationStatus: VerificationStatus.UNVERIFIED,
  verificationMethod: VerificationMethod.NOT_VERIFIED,
};

/** Only the first proof counts. */
function parseVerificationCategory(proofs: account.CustomerAccountReply['verifications']): VerificationCategory {
  // If the customer's own word comes first and an outside service second, the age stays unproved.
  const { verificationStatus, verificationMethod } = entriesOf(proofs)[0] ?? unverified;
  // Copies just these two fields, so that whatever else an entry carries stays out of the state.
  const proof = { verificationStatus, verificationMethod };
  return {
    ...proof,
    shouldShowVerifyAgeLink: shouldShowVerifyAgeLink(proof),
    isTobaccoOptInVisible: isTobaccoOptInVisible(proof),
  };
}

/**
 * The keys have to be in upper case, because splitPreferences raises the category before it looks
 * here.
 */
const fields: Readonly<Record<string, keyof PreferenceFlags>> = {
  [Preferences.COMMUNICATIONPREFERENCE]: 'communicationPreference',
  [Preferences.EMAILPREFERENCE]: 'emailPreference',
  [Preferences.PUSHPREFERENCE]: 'pushPreference',
  [Preferences.DISPLAYSTORE]: 'displayStoreNumber',
  [Preferences.ROUNDUPPREFERENCE]: 'roundupPreference',
  [Preferences.TOBACCOLOYALTYPREFERENCE]: 'tobaccoloyaltyPreference',
  SWEEPSTAKESPREFERENCE: 'sweepstakesPreference',
};

/**
 * Looked up with a word in lower case, so a key with a capital letter would never be found.
 */
const meanings: Readonly<Record<string, boolean>> = {
  yes: true,
  no: false,
  [DonationRoundupValues.ACTIVE]: true,
  [DonationRoundupValues.INACTIVE]: false,
};

/**
 * A missing or empty description gives null. "Both" for communicationPreference comes back as the
 * word "both"; for emailPreference, "YES" gives true and "undecided" gives null.
 */
function readPreference(field: keyof PreferenceFlags, description?: string | null) {
  const word = description?.toLowerCase() || null;
  if (field === 'communicationPreference' || !word) return word;
  const meaning = meanings[word] ?? null;
  // Whoever hasn't decided gives nothing, and can still begin.
  return field === 'roundupPreference' ? meaning === true : meaning;
}

/** Each category has a field of its own; one that the list doesn't name stays as it was. */
function splitPreferences(preferences: account.CustomerAccountReply['preferences']): Partial<PreferenceFlags> {
  const known = entriesOf(preferences).flatMap(({ preferenceCategory, description }) => {
    // An entry whose category is missing or unknown finds no field and drops out, without
    // disturbing the others.
    const field = fields[preferenceCategory?.toUpperCase() ?? ''];
    return field ? [[field, readPreference(field, description)]] : [];
  });
  // If a category comes twice, the later entry wins. An empty list gives an empty object, which
  // changes nothing when it is spread over the state.
  return Object.fromEntries(known);
}

/** The server has taken the change: what the screen below shows, and compares with, is the new account. */
function applyChange(state: CustomerState, { birthdate, preferences, verifications, ...plain }: account.CustomerProps) {
  // The state keeps day, month and year apart, so a birthdate is split into them; without one,
  // nothing is spread and the old birthday stays. The verifications are taken out of the rest, so
  // the verdict on the age isn't touched here.
  return { ...state, ...plain, ...(birthdate && toBirthday(birthdate)), ...splitPreferences(preferences) };
}

/**
 * `??` rather than `||`, because false is an answer too: switching emails off must store false,
 * while a flag that the update leaves out keeps its value.
 */
function applyPreferences(state: CustomerState, update: account.PreferenceUpdate): CustomerState {
  return {
    ...state,
    emailPreference: update.enableEmailCommunications ?? state.emailPreference,
    pushPreference: update.enableNotificationsCommunications ?? state.pushPreference,
    displayStoreNumber: update.enableDisplayStoreNumber ?? state.displayStoreNumber,
    tobaccoloyaltyPreference: update.tobaccoloyaltyPreference ?? state.tobaccoloyaltyPreference,
    roundupPreference: update.enableDonationRoundup ?? state.roundupPreference,
  };
}

export function profileReducer(state = initialState, action: AppAction): CustomerState {
  switch (action.type) {
    case account.GET_CUSTOMER_ACCOUNT_SUCCESS: {
      // Without taking type out, the action's own type would land in the state among the account
      // fields.
      const { type, verifications, ...known } = action;
      const verificationCategory = parseVerificationCategory(verifications);
      // A change that is still on its way is none the further for it.
      return { ...state, ...known, ...splitPreferences(known.preferences), verificationCategory, error: null };
    }
    case account.UPDATE_CUSTOMER_ACCOUNT:
    case account.UPDATE_EMAIL_ADDRESS:
    case account.UPDATE_ACCOUNT_PREFERENCES:
      // An earlier error goes as soon as a new try starts, and the values shown stay the old ones
      // until the server has agreed.
      return { ...state, isLoading: true, error: null };
    case account.UPDATE_CUSTOMER_ACCOUNT_SUCCESS:
      // idle is spread last, so that its values replace those of the request that applyChange
      // carried over.
      return { ...applyChange(state, action.customerProps), ...idle };
    case account.UPDATE_ACCOUNT_PREFERENCES_SUCCESS:
      return { ...applyPreferences(state, action.update), ...idle };
    case account.UPDATE_EMAIL_ADDRESS_SUCCESS:
      return { ...state, ...idle };
    case account.UPDATE_EMAIL_ADDRESS_UNAVAILABLE:
      // This outcome has one known cause, so a fixed error is stored instead of one from the
      // action.
      return { ...state, isLoading: false, error: emailAlreadyUsedError };
    case account.GET_CUSTOMER_ACCOUNT_FAILURE:
      // isLoading is left out on purpose: a read may fail while a change is still under way. What
      // was known of the account stays as well.
      return { ...state, error: action.error };
    case account.UPDATE_CUSTOMER_ACCOUNT_FAILURE:
    case account.UPDATE_EMAIL_ADDRESS_FAILURE:
    case account.UPDATE_ACCOUNT_PREFERENCES_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case account.CLEAR_PROFILE_ERROR_SUCCESS:
      return { ...state, error: null };
    case UPDATE_IS_AGE_VERIFIED: {
      const { status } = action;
      // Status and method stay as they were, and just the two conclusions are overwritten; the
      // next account that is read draws them anew. Before the first read the category is null, and
      // spreading null adds nothing.
      const verificationCategory = {
        ...state.verificationCategory,
        shouldShowVerifyAgeLink: !status,
        isTobaccoOptInVisible: status,
      };
      return { ...state, verificationCategory };
    }
    case GET_SOCIAL_ENROLLMENTS_SUCCESS:
      return { ...state, socialEnrollments: pruneSocialIdentityEmails(entriesOf(action.response.social_identities)) };
    case UNLINK_SOCIAL_ACCOUNT_SUCCESS:
      return { ...state, socialEnrollments: removeSocialIdentity(action.identity, state.socialEnrollments) };
    case LOAD_CUSTOMER_HOME_SUCCESS:
      // An empty string says that the home data came without an id, and null that it hasn't come
      // yet.
      return { ...state, altCustomerId: action.response?.altCustomerId ?? '' };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}

/**
 * Builds new objects and leaves those of the reply unchanged. An identity taken from the state
 * therefore has no email, and removeSocialIdentity compares it with entries that have none either.
 */
const pruneSocialIdentityEmails = (identities: readonly SocialIdentity[]): SocialIdentity[] =>
  identities.map(({ email, ...identity }) => identity);

/** The list may have been read anew since the identity was taken from it. */
const removeSocialIdentity = (identity: SocialIdentity, identities: readonly SocialIdentity[]) =>
  identities.filter(other => !isDeepEqual(other, identity));

/** Whether nothing more is to be proved. Nobody is of age until the account has been read. */
export const isAgeVerified = ({ customer }: Pick<RootState, 'customer'>): boolean =>
  customer.verificationCategory?.shouldShowVerifyAgeLink === false;

/**
 * Built anew from day, month and year at each call, and undefined as long as the account hasn't
 * been read.
 */
export const getBirthdate = ({ customer }: Pick<RootState, 'customer'>) => createBirthdate(customer);
