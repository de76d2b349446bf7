import type { SlicesOf } from '#/state/storeRef';
import { profileReducer } from '../account/customer';
import { unauthenticatedUserReducer } from '../account/unauthenticatedUser';
import { sessionReducer } from './session';

export const sessionSlices = {
  customer: profileReducer,
  session: sessionReducer,
  unauthenticatedUser: unauthenticatedUserReducer,
};

declare module '#/state/storeRef' {
  interface RootState extends SlicesOf<typeof sessionSlices> {}
}
