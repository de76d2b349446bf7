/**
 * Fixed values that describe where and how the app runs: its state, platform, environment, base
 * route, and offline, maintenance and update modes. Most are an object paired with a type of the
 * same name, so one import serves as both value and type. The type is drawn from the object's
 * values, so a new entry widens it by itself. That rests on `as const`: without it, the unions
 * would loosen to plain string or number.
 */
export const RuvoAppState = {
  ACTIVE: 'active',
  BACKGROUND: 'background',
  UNKNOWN: 'unknown',
  INACTIVE: 'inactive',
} as const;
export type RuvoAppState = (typeof RuvoAppState)[keyof typeof RuvoAppState];

/**
 * `COMMON_UPPER_HEADER_HEIGHT` in layout.ts compares the phone's `os` with IOS, so the spelling
 * must stay as the phone gives it; with any other text, iOS would get 69 instead of 58.
 */
export const PlatFormType = { IOS: 'ios', ANDROID: 'android' } as const;
export type PlatFormType = (typeof PlatFormType)[keyof typeof PlatFormType];

/** The API level that Android 15 brought. */
export const ANDROID_API_LEVEL_15 = 35;
export const SAMSUNG_BRAND = 'samsung';

export const AppEnvType = { DEV: 'DEV', UAT: 'UAT' } as const;
export type AppEnvType = (typeof AppEnvType)[keyof typeof AppEnvType];

/**
 * Not interchangeable with `AppEnvType`: DEV is 'development' here but 'DEV' there, and only UAT
 * reads the same in both.
 */
export const Environments = { DEV: 'development', PROD: 'production', UAT: 'UAT' } as const;
export type Environments = (typeof Environments)[keyof typeof Environments];

/** Positions of the base navigator's routes. */
export const AppFlow = { LOGGED_IN: 0, OFFLINE: 1, UNAUTHORIZED: 2, APP_LOADING: 3, START_UP: 4 } as const;
/**
 * LOGGED_IN is 0 and therefore falsy, so test for a missing flow with a comparison to undefined,
 * not by truthiness.
 */
export type AppFlow = (typeof AppFlow)[keyof typeof AppFlow];

export const FLOW = { OFFLINE: 'offline', ONLINE: 'online' } as const;
export type FLOW = (typeof FLOW)[keyof typeof FLOW];

export const OfflineModeTrigger = {
  NETWORK: 'network',
  APP_MAINTENANCE: 'appMaintenance',
  INAPPLICABLE_APP_ONLINE: 'inapplicable',
} as const;
export type OfflineModeTrigger = (typeof OfflineModeTrigger)[keyof typeof OfflineModeTrigger];

export const AppMaintenanceMode = { ACTIVE: 'active', INACTIVE: 'inactive', UNKNOWN: 'unknown' } as const;
export type AppMaintenanceMode = (typeof AppMaintenanceMode)[keyof typeof AppMaintenanceMode];

export const AppForceUpdateMode = { UNKNOWN: 'unknown', UPDATE: 'update', IGNORE: 'ignore' } as const;
export type AppForceUpdateMode = (typeof AppForceUpdateMode)[keyof typeof AppForceUpdateMode];

export const MODAL_DISPLAY_MODE = { HORIZONTAL: 'horizontal', VERTICAL: 'vertical' } as const;
export type MODAL_DISPLAY_MODE = (typeof MODAL_DISPLAY_MODE)[keyof typeof MODAL_DISPLAY_MODE];
