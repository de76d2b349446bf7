import { openModalAction } from '#/state/actions/app/modal';
import { trackBagIssue } from '#/state/analytics/bag';

/** The bag is full. */
export function showTooManyItemsConfirmationAction(screen: string) {
  trackBagIssue({ app_screen_view: screen, bag_issue: 'item_limit_reached', continue: 'no' });
  return openModalAction('CONFIRMATION_MODAL', {
    title: 'Item Limit Reached',
    content: 'Please remove items or submit the current order.',
    isConfirmationModal: false,
  });
}
