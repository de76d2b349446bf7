/*
 * Reports taps on the card lists to analytics under the screen's name, and opens the form for a
 * new card.
 */
import { openCardForm } from '#/common/modal/firstCreditCard';
import { trackAddCreditCard, trackLinkListOption } from '#/state/analytics/payment';
import { EventHeaderTags, MANAGE_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';

const screen = { app_screen_view: MANAGE_CREDIT_CARD_SCREEN };

export const trackCardTap = (component_container_label: string, component_label: 'edit' | 'remove') =>
  trackLinkListOption({ ...screen, component_container_label, component_label });

export function addCard(isInApp: boolean) {
  // Adding is tracked only if openCardForm returns something truthy.
  if (openCardForm(isInApp)) trackAddCreditCard({ ...screen, component_type: EventHeaderTags.LIST_OPTION });
}
