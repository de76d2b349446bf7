/*
 * Names the card networks offered to both wallets, and asks Google Pay for real payments only in
 * production.
 */
import { isProduction } from '#/foundation/commonUtils';
import { SENTRY_ENV } from '#/foundation/config';
import type { GooglePayEnvironment } from '#/platform/wallets';

export const MobilePayCardNetworks = ['VISA', 'MASTERCARD', 'AMEX', 'DISCOVER'] as const;

export const getGooglePayEnv = (): GooglePayEnvironment => (isProduction(SENTRY_ENV) ? 'PRODUCTION' : 'TEST');
