import { comingRoute } from '#/common/faces/ComingScreen';
import { noHeader } from '#/router/options';
import type { AppRoutes } from '#/router/types';

/** The way to an account, for who is not signed in. */
export const registrationRoutes = {
  RegistrationSocialEmail: comingRoute('base/registrationSocialEmail'),
  RegistrationStep1: comingRoute('base/registrationStep1'),
  RegistrationStep2: comingRoute('base/registrationStep2'),
  RegistrationStep3: { ...comingRoute('base/registrationStep3'), options: noHeader },
  AgeVerification: { ...comingRoute('base/ageVerification'), options: noHeader },
} satisfies AppRoutes;
