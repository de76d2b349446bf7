export const CHECK_AUTH_STATUS = 'CHECK_AUTH_STATUS';
export const CHECK_AUTH_STATUS_COMPLETE = 'CHECK_AUTH_STATUS_COMPLETE';

/** The server's session states. */
export const AuthStatusCode = {
  NON_AUTHENTICATED: 'NonAuthenticated',
  UNVERIFIED: 'Unverified',
  VERIFIED: 'Verified',
  LOGGED_OUT: 'LoggedOut',
  LOCKED: 'Locked',
  LOGGED_IN: 'LoggedIn',
  ARCHIVED: 'Archived',
  SUSPENDED: 'Suspended',
  LOGIN_ANOTHER_DEVICE: 'LoginAnotherDevice',
} as const;
export type AuthStatusCode = (typeof AuthStatusCode)[keyof typeof AuthStatusCode];

export type AuthStatusResponse = {
  /** An `AuthStatusCode`, or one that the server has learned since. */
  authStatus?: string;
  /** What the customer may read. */
  msgDescription?: string;
};

export const checkAuthStatusAction = () => ({ type: CHECK_AUTH_STATUS }) as const;
export const checkAuthStatusCompleteAction = (authStatusResponse: AuthStatusResponse) =>
  ({ type: CHECK_AUTH_STATUS_COMPLETE, authStatusResponse }) as const;
