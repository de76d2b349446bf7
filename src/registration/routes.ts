/*
 * Maps the registration screens to their paths and options, for the router to take in. Their code
 * comes through a dynamic import, so reading this table doesn't load it.
 */
import { later } from '#/foundation/later';
import { noHeader } from '#/router/options';
import type { AppRoutes } from '#/router/types';

/**
 * Every screen here comes from the same module, and the names passed below must match its exports.
 */
const registrationScreen = later(() => import('./screens'));

/** The way to an account, for who is not signed in. */
export const registrationRoutes = {
  RegistrationSocialEmail: {
    screen: registrationScreen('RegistrationSocialEmailScreen'),
    path: 'base/registrationSocialEmail',
  },
  RegistrationStep1: { screen: registrationScreen('RegistrationStep1Screen'), path: 'base/registrationStep1' },
  RegistrationStep2: { screen: registrationScreen('RegistrationStep2Screen'), path: 'base/registrationStep2' },
  RegistrationStep3: {
    screen: registrationScreen('RegistrationStep3Screen'),
    path: 'base/registrationStep3',
    options: noHeader,
  },
  AgeVerification: {
    screen: registrationScreen('AgeVerificationScreen'),
    path: 'base/ageVerification',
    options: noHeader,
  },
} satisfies AppRoutes;
