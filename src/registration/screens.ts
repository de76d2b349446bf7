export { AgeVerificationScreen } from './AgeVerification';
export { RegistrationSocialEmailScreen } from './RegistrationSocialEmail';
export { RegistrationStep1Screen } from './RegistrationStep1';
export { RegistrationStep2Screen } from './RegistrationStep2';
export { RegistrationStep3Screen } from './RegistrationStep3';
