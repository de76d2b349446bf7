export const LOAD_AUTH0_USER_DETAILS = 'LOAD_AUTH0_USER_DETAILS';

/** What the identity provider knows of somebody who is about to register. */
export type Auth0UserDetails = { email?: string; firstName?: string; lastName?: string; customerId?: string };

export const loadAuth0UserDetailsAction = (userDetails: Auth0UserDetails) =>
  ({ type: LOAD_AUTH0_USER_DETAILS, userDetails }) as const;
