/*
 * Maps the slices about who is using the app to their reducers, and derives their part of
 * RootState from the table.
 */
import type { SlicesOf } from '../../storeRef';
import { profileReducer } from '../customer';
import { sessionReducer } from '../session';
import { unauthenticatedUserReducer } from '../unauthenticatedUser';

export const sessionSlices = {
  customer: profileReducer,
  session: sessionReducer,
  unauthenticatedUser: unauthenticatedUserReducer,
};

declare module '../../storeRef' {
  interface RootState extends SlicesOf<typeof sessionSlices> {}
}
