import type { LoadingTable } from '#/state/reducers/app/loadingTable';
import type { SlicesOf } from '#/state/storeRef';
import { sessionReducer } from './session';

export const sessionSlices = {
  session: sessionReducer,
};

export const sessionLoading: LoadingTable = {
  starts: ['LOGOUT', 'AUTH0_UNIVERSAL_LOGIN', 'REGISTER_SOCIAL_LOGIN', 'VERIFY_AUTH0_USER_ACCOUNT'],
  ends: ['LOGOUT_SUCCESS', 'AUTH0_UNIVERSAL_LOGIN_FAILURE', 'LOGIN_FAILURE', 'INITIALIZE_SUCCESS'],
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof sessionSlices> {}
}
