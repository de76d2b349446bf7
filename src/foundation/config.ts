/*
 * Gathers the app's configuration into constants: the build's settings with development defaults,
 * and a few facts about the phone. They are worked out from top to bottom when the module loads,
 * so a constant built from others must stand below them, and a later change of the settings goes
 * unnoticed. Addresses are mostly put together from scheme, host and path, so that supplying one
 * host moves the addresses derived from it. The status bar is the one thing set by a call, not by
 * loading.
 */
import { buildSettings as build } from '#/platform/buildSettings';
import { phone } from '#/platform/phone';
import { setStatusBar } from '#/platform/statusBar';
import { colors } from './colors';

/** What the build supplies wins, be it "false"; an empty text counts as nothing supplied. */
export function get(buildValue: string | undefined, developmentDefault: string): string;
/**
 * Without a default the result may be undefined, and the type makes readers deal with that.
 */
export function get(buildValue: string | undefined): string | undefined;
export function get(buildValue: string | undefined, developmentDefault?: string) {
  // Settings are texts, so 'false' is not empty and wins over the default; with || an empty text
  // falls through to it, which ?? would not do.
  return buildValue || developmentDefault;
}

/**
 * Just the exact text 'TRUE' turns a switch on; 'true' and 'True' leave it off. With neither a
 * value nor a default it is off.
 */
const isOn = (buildValue: string | undefined, developmentDefault = '') =>
  get(buildValue, developmentDefault) === 'TRUE';

// The back end
export const HTTP_SCHEME = get(build.HTTP_SCHEME, 'https://');
/**
 * Holds no scheme and no closing slash, since the scheme goes before it and a path starting with a
 * slash follows. A port may be part of it.
 */
export const API_HOST = get(build.API_HOST, 'gateway.dev.ruvo.example');
export const API_MG_CONTEXT = get(build.API_MG_CONTEXT, '/v6');
export const API_PG_CONTEXT = get(build.API_PG_CONTEXT, '/paymentgateway/pg/v6');
/**
 * Unlike the API host this one carries a path of its own, and the context below is added after
 * that.
 */
export const BFF_HOST = get(build.BFF_HOST, 'bff.dev.ruvo.example/mobile/api');
export const API_BFF_CONTEXT = get(build.API_BFF_CONTEXT, '/v1');
/**
 * The three bases are plain joins without a separator and can't be supplied as a whole; a build
 * changes them through their parts.
 */
export const API_HOST_MG = HTTP_SCHEME + API_HOST + API_MG_CONTEXT;
export const API_HOST_BFF = HTTP_SCHEME + BFF_HOST + API_BFF_CONTEXT;
export const API_HOST_PG = HTTP_SCHEME + API_HOST + API_PG_CONTEXT;
export const BACKEND = get(build.BACKEND, '');
export const APP_MAINTENANCE_STATUS_URL = get(
  build.APP_MAINTENANCE_STATUS_URL,
  'https://storage.dev.ruvo.example/checkForAppMaintenance.json',
);
/**
 * The default follows the API host and the scheme, so a build that changes those needs no separate
 * value here. The same goes for the allergen page.
 */
export const NETWORK_CHECK_URL = get(build.NETWORK_CHECK_URL, `${HTTP_SCHEME}${API_HOST}/generate_204`);
export const ALLERGEN_URL = get(build.ALLERGEN_URL, `${HTTP_SCHEME}${API_HOST}/disclaimer/allergen.html`);

// The chain's web sites and its support line
export const WEB_SITE_URL = get(build.WEB_SITE_URL, 'https://www.ruvo.example');
export const REWARDS_SITE_URL = get(build.REWARDS_SITE_URL, 'https://rewards.ruvo.example');
/**
 * Must stand above the domain, whose default is this address with the scheme and everything from
 * the next slash on cut away.
 */
export const FOUNDATION_SITE_URL = get(build.FOUNDATION_SITE_URL, 'https://foundation.ruvo.example');
/** What customers read of that address. */
export const FOUNDATION_DOMAIN = get(build.FOUNDATION_DOMAIN, FOUNDATION_SITE_URL.replace(/^\w+:\/\/|\/.*$/g, ''));
export const STATIC_CONTENT_URL = get(build.STATIC_CONTENT_URL, 'https://content.ruvo.example');
/**
 * Falls back to the web site as already settled, so a supplied site address counts here too.
 */
export const DEFAULT_WEBVIEW_URL = get(build.DEFAULT_WEBVIEW_URL, WEB_SITE_URL);
export const REWARDS_INFO_URL = get(build.REWARDS_INFO_URL, `${REWARDS_SITE_URL}/#terms`);
export const SUPPORT_PHONE_NUMBER = get(build.SUPPORT_PHONE_NUMBER, '1-800-555-0199');

// The identity provider
export const AUTH_ZERO_DOMAIN = get(build.AUTH_ZERO_DOMAIN, 'login.dev.ruvo.example');
/**
 * Has no setting of its own. The default audience and redirect address below are built on it and
 * so follow the domain.
 */
export const AUTH0_HOST = HTTP_SCHEME + AUTH_ZERO_DOMAIN;
export const AUTH_ZERO_AUDIENCE = get(build.AUTH_ZERO_AUDIENCE, `${AUTH0_HOST}/api/v2/`);
export const AUTH_ZERO_CLIENT_ID = get(build.AUTH_ZERO_CLIENT_ID, '');
export const AUTH_ZERO_OTP_CLIENT_ID = get(build.AUTH_ZERO_OTP_CLIENT_ID, '');
/**
 * Built on the API host, not on the login host as the audience above is.
 */
export const AUTH_ZERO_OTP_AUDIENCE = get(build.AUTH_ZERO_OTP_AUDIENCE, `${HTTP_SCHEME}${API_HOST}/mobile-backend`);
export const AUTH_ZERO_OTP_REDIRECT_URI = get(build.AUTH_ZERO_OTP_REDIRECT_URI, `${AUTH0_HOST}/callback`);
export const AUTH_ZERO_ANONYMOUS_CLIENT_ID = get(build.AUTH_ZERO_ANONYMOUS_CLIENT_ID, '');
export const AUTH_ZERO_ANONYMOUS_CLIENT_SECRET = get(build.AUTH_ZERO_ANONYMOUS_CLIENT_SECRET, '');
/** Goes before the names of the app's own token claims. */
export const AUTH_ZERO_CLAIM_NAMESPACE = get(build.AUTH_ZERO_CLAIM_NAMESPACE, 'http://claims.ruvo.example/');

// What encrypts the data kept on the phone, together with the phone's own id
export const ENCRYPTION_SALT = get(build.ENCRYPTION_SALT, '');
export const ENCRYPTION_KEY_FILLER = get(build.ENCRYPTION_KEY_FILLER, '0');

// The app and its environment
export const APP_VERSION = get(build.APP_VERSION, '7.0.0');
/**
 * Stays a text like the other settings, so comparing it as a number needs a conversion first.
 */
export const BUILD_NUMBER = get(build.BUILD_NUMBER, '187');
export const GTM_ENV_TYPE = get(build.GTM_ENV_TYPE, 'DEV');
export const SENTRY_ENV = get(build.SENTRY_ENV, 'development');
/**
 * Has no development default, so it is undefined where the build supplies nothing.
 */
export const MOB_SENTRY_DSN = get(build.MOB_SENTRY_DSN);
export const SENTRY_APP_VERION_PREFIX = get(build.SENTRY_APP_VERION_PREFIX, 'com.ruvo.app.local');
export const APP_SCHEME = get(build.APP_SCHEME, 'ruvoapp');
export const APP_STORE_ID = get(build.APP_STORE_ID);

// Outside services
/** The chain's own collector of events. */
export const ANALYTICS_URL = get(build.ANALYTICS_URL);
export const SEGMENT_SDK_WRITE_KEY_ANDROID = get(build.SEGMENT_SDK_WRITE_KEY_ANDROID, '');
export const SEGMENT_SDK_WRITE_KEY_IOS = get(build.SEGMENT_SDK_WRITE_KEY_IOS, '');
export const BRANCH_IO_LIVE_KEY = get(build.BRANCH_IO_LIVE_KEY, '');
export const BRANCH_IO_TEST_KEY = get(build.BRANCH_IO_TEST_KEY, '');
/**
 * A text, not a boolean: 'false' would pass a plain truth test, so it has to be compared.
 */
export const BRANCH_IO_TEST_MODE = get(build.BRANCH_IO_TEST_MODE, 'true');
/**
 * This and the next two have no default either, and their readers must allow for undefined.
 */
export const FIREBASE_CLIENT_ID = get(build.FIREBASE_CLIENT_ID);
export const CLIENT_ID = get(build.CLIENT_ID);
export const GOOGLE_PLACES_API_KEY = get(build.GOOGLE_PLACES_API_KEY);
export const GOOGLE_PLACES_API_URL = get(build.GOOGLE_PLACES_API_URL, 'https://places.googleapis.com/v1/places');
export const GOOGLE_PLACES_AUTO_COMPLETE_API_URL = get(
  build.GOOGLE_PLACES_AUTO_COMPLETE_API_URL,
  'https://maps.googleapis.com/maps/api/place',
);
export const GOOGLE_GEOCODE_API_URL = get(build.GOOGLE_GEOCODE_API_URL, 'https://maps.googleapis.com/maps/api/geocode');
/**
 * The default ends with an open key parameter and is complete only once a key is appended.
 */
export const GOOGLE_ADDRESS_VALIDATION_API_URL = get(
  build.GOOGLE_ADDRESS_VALIDATION_API_URL,
  'https://addressvalidation.googleapis.com/v1:validateAddress?key=',
);
export const GOOGLE_WALLET_APP_URL = get(build.GOOGLE_WALLET_APP_URL, 'https://pay.google.com/payapp/');
export const DISTIL_SDK_CHALLENGE_URL = get(build.DISTIL_SDK_CHALLENGE_URL, '');
export const DISTIL_SDK_BFF_CHALLENGE_URL = get(build.DISTIL_SDK_BFF_CHALLENGE_URL, '');
export const APPLE_PAY_MERCHANT_ID = get(build.APPLE_PAY_MERCHANT_ID, 'merchant.com.ruvo.app.dev');
export const FEEDBACK_FORM_URL = get(build.FEEDBACK_FORM_URL, 'https://feedback.ruvo.example/forms');
export const FEEDBACK_FORM_APP_ID = get(build.FEEDBACK_FORM_APP_ID, '');
export const RETAIL_MEDIA_COMPANY_ID = get(build.RETAIL_MEDIA_COMPANY_ID, '');
export const RETAIL_MEDIA_COMPANY_MAGIC = get(build.RETAIL_MEDIA_COMPANY_MAGIC, '');
export const RETAIL_MEDIA_FORM_ID = get(build.RETAIL_MEDIA_FORM_ID, '');

// Feature switches
export const DAYPART_ENABLED = isOn(build.DAYPART_ENABLED, 'FALSE');
/**
 * On its own this doesn't show the feature; the preference getter also asks the server's entry.
 */
export const SPOTLIGHT_ENABLED = isOn(build.SPOTLIGHT_ENABLED, 'FALSE');
/**
 * On unless the build says otherwise. Turning it off takes a non-empty text such as 'FALSE',
 * because an empty one brings back the default 'TRUE'.
 */
export const KEEP_TEST_IDS = isOn(build.KEEP_TEST_IDS, 'TRUE');
export const TIME_OF_DAY_ORDERING_ON = isOn(build.TIME_OF_DAY_ORDERING_ON, 'FALSE');
/**
 * Has no default and is therefore off unless the build supplies 'TRUE'.
 */
export const DEV_BUILD = isOn(build.DEV_BUILD);
export const COVID_TILE_ENABLED = isOn(build.COVID_TILE_ENABLED, 'FALSE');
export const SHOW_IDFA_PRESCREEN = isOn(build.SHOW_IDFA_PRESCREEN, 'FALSE');
/**
 * Defaults to on, unlike most switches here, so a build without a value has the timer enabled.
 */
export const ENABLE_FUEL_NAVIGATION_TIMER = isOn(build.ENABLE_FUEL_NAVIGATION_TIMER, 'TRUE');
/** These two stay texts; whoever reads one compares it. */
export const FUEL_BURN_ENABLED = get(build.FUEL_BURN_ENABLED, 'false');
/**
 * Comparing matters here too: both 'true' and 'false' are non-empty texts and would pass a plain
 * truth test.
 */
export const ALLOWS_INSECURE_HTTP_LOADS = get(build.ALLOWS_INSECURE_HTTP_LOADS, 'true');

// The phone, read once
export const DEVICE_BRAND = phone.brand;
export const DEVICE_MODEL = phone.model;
export const DEVICE_VERSION = phone.systemVersion;
export const PRODUCT_BUNDLE_IDENTIFIER = phone.bundleId;
export const DEVICE_UUID = phone.deviceId;

/** Android only: the app draws beneath a white bar with dark signs; the safe area knows the bar's height by itself. */
export function configureStatusBar() {
  // On other systems the call does nothing, so callers need no check of their own.
  if (phone.os !== 'android') return;
  // The dark signs and the white background belong together; a dark background would make the
  // signs hard to read.
  setStatusBar({ content: 'dark-content', isTranslucent: true, background: colors.white });
}
