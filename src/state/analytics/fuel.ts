/*
 * Reports the steps of buying fuel, from the tab and the choice of an amount to the activated pump
 * or an error. Definitions made with tap or view fix the component's type and label, and those win
 * over the caller's fields; definitions made with event send just what they list or are given.
 */
import type { ApiError } from '#/foundation/errors';
import { event, type Id, tap, toLimit, view } from './event';
import { type BONUS_REWARDS, type EARNED_REWARDS, EventHeaderTags, FUEL_CONFIRMATION_DETAILS } from './vocabulary';

/**
 * The permission travels as a text, so callers must turn a boolean into 'true' or 'false' first.
 */
type FuelTab = { tab_name: string; app_screen_view: string; has_location_permission: 'true' | 'false' };

export const trackFuelTabNavigation = event(EventHeaderTags.COMPONENT_TAP, (tab: FuelTab) => ({
  ...tab,
  component_type: EventHeaderTags.FOOTER_TAB,
}));

/** The dialog that asks whether the customer is at the chosen store. */
export const trackFuelLocationModalButton = event(EventHeaderTags.COMPONENT_TAP, (isContinuing: boolean) => ({
  component_type: EventHeaderTags.TAB,
  component_label: isContinuing ? 'continue' : 'change store',
}));
export const trackActivatePumpInAppTap = tap(EventHeaderTags.BUTTON, 'activate pump in app', {
  firebaseScreen: 'Fuel Landing',
});

/**
 * Shared by the press on edit and the change that follows, so both can be found under one label.
 */
const AMOUNT = 'edit (fuel amount)';

export const trackWhenUserTapOnEditFuelPresetAmount = tap(EventHeaderTags.BUTTON, AMOUNT);
/**
 * An amount of 20 sends component_type 'selector', component_label 'edit (fuel amount)' and
 * component_value 20, still a number.
 */
export const trackWhenUserChangeFuelPresetAmount = event(EventHeaderTags.COMPONENT_CHANGE, (amount: Id) => ({
  component_type: EventHeaderTags.SELECTOR,
  component_label: AMOUNT,
  component_value: amount,
}));

export type FuelPayment = {
  store_number?: Id;
  pump_number?: Id;
  payment_method?: string;
  fuel_amount?: Id;
  app_screen_view?: string;
  store_location?: string;
  reward_name?: string;
  /**
   * The constants are used here as types, which is why their import leaves nothing at run time.
   */
  reward_type?: typeof BONUS_REWARDS | typeof EARNED_REWARDS;
};

export const trackComponentFuelPaymentConfirmation = tap(
  EventHeaderTags.BUTTON,
  'activate pump',
  (payment: FuelPayment) => ({ ...payment, custom_screen_name: FUEL_CONFIRMATION_DETAILS }),
);
/**
 * Takes two fields of the error and renames them. The description is cut to the service's limit; a
 * missing one stays undefined.
 */
export const trackPumpErrorModalView = view(
  EventHeaderTags.MODAL,
  'fuel error',
  ({ error, description }: Pick<ApiError, 'error' | 'description'>) => ({
    app_screen_view: 'fuel_payment',
    error_code: error,
    error_name: toLimit(description),
  }),
);
export const trackGotItButtonTapFuelPumpActivatedSuccess = tap(EventHeaderTags.BUTTON, 'got it', {
  firebaseScreen: 'FuelPumpActivatedSuccess',
});

type FuelComponent = {
  app_screen_view: string;
  custom_screen_name: string;
  component_type: string;
  component_label: string;
  component_value?: Id;
  pump_number?: Id;
  search_term?: string;
  payment_method?: string;
};

/**
 * Callers choose the type and label themselves; tap would overwrite both.
 */
export const trackFuelComponentTap = event(EventHeaderTags.COMPONENT_TAP, (component: FuelComponent) => component);
