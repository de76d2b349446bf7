/*
 * Tells test builds and environments from production by the build's configuration and the phone's
 * platform.
 */
import { phone } from '#/platform/phone';
import { BACKEND, PRODUCT_BUNDLE_IDENTIFIER, SENTRY_ENV } from '../config';
import { Environments, PlatFormType } from '../constants';

const PRODUCTION_BACKEND = 'ruvo-prod';

/**
 * Called without an argument it answers true.
 */
export const isProduction = (environment: string = Environments.PROD) => environment === Environments.PROD;

/**
 * iOS goes by the bundle's suffix, other platforms by the backend.
 */
export const isDevBundle = () =>
  phone.os === PlatFormType.IOS
    ? PRODUCT_BUNDLE_IDENTIFIER.toLowerCase().endsWith('-dev')
    : BACKEND !== PRODUCTION_BACKEND;

export const isGooglePayUatTestMode = () => phone.os === PlatFormType.ANDROID && !isProduction(SENTRY_ENV);
