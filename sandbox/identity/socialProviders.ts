/**
 * Lists the ways to sign in besides the password, each with the one person it signs in. The
 * connection is what links carry in their query, so its spelling must be the same wherever it is
 * compared.
 */
export const PASSWORD_CONNECTION = 'Username-Password-Authentication';

export type SocialProvider = {
  connection: string;
  name: string;
  /** The one person that the sandbox's stand-in knows. */
  person: { userId: string; name: string; email: string };
};

export const socialProviders: SocialProvider[] = [
  {
    connection: 'apple',
    name: 'Apple',
    person: { userId: '000417.mika', name: 'Mika Sol', email: 'mika.sol@orchard.example' },
  },
  {
    connection: 'google-oauth2',
    name: 'Google',
    person: { userId: '108220417', name: 'Robin Reed', email: 'robin.reed@letters.example' },
  },
  {
    connection: 'facebook',
    name: 'Facebook',
    person: { userId: '77120417', name: 'Jo Lindqvist', email: 'jo.lindqvist@postbox.example' },
  },
];
