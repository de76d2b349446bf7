import { profileReducer } from '#/state/reducers/account/customer';
import { unauthenticatedUserReducer } from '#/state/reducers/account/unauthenticatedUser';
import type { SlicesOf } from '#/state/storeRef';
import { sessionReducer } from './session';

export const sessionSlices = {
  customer: profileReducer,
  session: sessionReducer,
  unauthenticatedUser: unauthenticatedUserReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof sessionSlices> {}
}
