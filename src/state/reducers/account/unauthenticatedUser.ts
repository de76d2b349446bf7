import type { AppAction } from '#/state/actions';
import {
  AUTH0_UNIVERSAL_LOGIN_SUCCESS,
  type ProviderCredentials,
  UNAUTHENTICATED_STATE_RESET,
} from '#/state/actions/session/login';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type ProviderField = 'accessToken' | 'refreshToken' | 'tokenType' | 'decodedIdToken';

/** Who has signed in at the identity provider and not yet at the gateway: a new customer, or one on the way in. */
type UnauthenticatedUserState = Omit<ProviderCredentials, ProviderField> & {
  [Field in ProviderField]: ProviderCredentials[Field] | null;
};

const initialState: UnauthenticatedUserState = {
  accessToken: null,
  refreshToken: null,
  tokenType: null,
  decodedIdToken: null,
};

export function unauthenticatedUserReducer(state = initialState, action: AppAction): UnauthenticatedUserState {
  switch (action.type) {
    case AUTH0_UNIVERSAL_LOGIN_SUCCESS:
      return { ...state, ...action.credentials };
    case UNAUTHENTICATED_STATE_RESET:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
