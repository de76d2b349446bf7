/*
 * Builds the recorders for the combo flow, from the landing screen through the selection to the
 * mini bag and the way out of it. Most share the landing constant, so changing it changes the
 * screen that all of those events name.
 */
import { event, tap } from './event';
import { COMBO_LANDING, EventHeaderTags } from './vocabulary';

const landing = { firebasescreen: COMBO_LANDING };

export const trackComponentViewProductDetail = event(
  EventHeaderTags.COMPONENT_VIEW,
  (product: { component_label: string; app_screen_view: string }) => ({
    ...product,
    component_type: EventHeaderTags.PRODUCT_DETAIL,
  }),
);
/**
 * The landing fields are spread last, so nothing in the caller's object can replace the screen.
 */
export const trackComboLandingScreenView = event(EventHeaderTags.APP_SCREEN_VIEW, (combo: { combo_name?: string }) => ({
  ...combo,
  ...landing,
}));
/**
 * A component_label of "club" is sent as "select club".
 */
export const trackComboSelection = event(
  EventHeaderTags.COMPONENT_TAP,
  ({ component_label }: { component_label: string }) => ({
    ...landing,
    component_type: EventHeaderTags.LINK,
    component_label: `select ${component_label}`,
  }),
);
/** The service counts the sheet's appearance as a tap. */
export const trackComboMiniBagView = event(EventHeaderTags.COMPONENT_TAP, ({ comboName }: { comboName?: string }) => ({
  comboName,
  combo_name: comboName,
  firebasescreen: 'Combo Mini Bag',
}));
export const trackComboGoToBagEvent = tap(EventHeaderTags.BUTTON, 'go to bag', landing);
export const trackOrderMoreEventFromComboFlow = tap(EventHeaderTags.LINK, 'order more', landing);
