import { useAppSelector } from '#/state/hooks';
import { getSocialAccountType } from '#/state/services/session/login';

/** How the new customer has signed up: "google", or "email" for an address with a password. */
export const useSocialSource = () =>
  useAppSelector(state => getSocialAccountType(state.unauthenticatedUser.decodedIdToken?.sub ?? ''));
