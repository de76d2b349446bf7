/*
 * Checks which fields the tracking calls of several modules hand to logEvent, which is mocked so
 * that nothing is really recorded. Each row of the table pairs a call with the fields its single
 * event must contain, and fields beyond those are ignored. A last test looks at the opposite case,
 * a key that must be absent.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { logEvent } from '#/platform/phoneAnalytics';
import { trackSocialUnlinkConfirmationChoice, trackWhenRuvoAssociatesConfirmIdentityFormError } from './account';
import { trackAppRatingModal, trackSpotlightProcessButton } from './app';
import { trackCloseButtonPress, trackErrorModalClose, trackNextPress } from './interactions';
import { trackHowToPayActivity, trackSaveCreditCard } from './payment';

vi.mock('#/platform/phoneAnalytics');

// Empties the recorded calls between rows. Without it the second row would already count two
// calls, and the exactly-once check would fail.
beforeEach(() => vi.clearAllMocks());

const rating = { app_screen_view: 'AppRatingPrompted' } as const;
const shown = { action: 'start', app_screen_view: 'CheckoutPaymentOptionsScreen', store_details: '' } as const;
/**
 * The component_type here is meant to lose: the row that passes this card expects 'button', the
 * value set by the definition.
 */
const card = { app_screen_view: 'AddInAppCreditCardScreen', component_type: 'form' };

it.each([
  [
    'a refusal to unlink',
    () => trackSocialUnlinkConfirmationChoice('google', false),
    {
      app_screen_view: 'UnlinkSocialEnrollmentModalGoogle',
      component_container_label: 'unlink from google confirmation',
      component_label: 'no',
    },
  ],
  [
    'a failure that just fits',
    () => trackWhenRuvoAssociatesConfirmIdentityFormError({ error: 'A1', description: 'x'.repeat(99) }),
    { component_label: 'x'.repeat(99), error_name: 'x'.repeat(99) },
  ],
  [
    'a slide and its button',
    () => trackSpotlightProcessButton({ label: '0', buttonText: 'Next' }),
    { component_container_label: '0', component_label: 'Next' },
  ],
  ['a rating as one value', () => trackAppRatingModal(rating), { ratingInfo: rating, app_screen_view: 'default' }],
  ['a closed screen without a name', () => trackCloseButtonPress(), { app_screen_view: 'default' }],
  ['the next step', () => trackNextPress({ app_screen_view: 'TripOptionScreen' }), { component_label: 'next' }],
  ['the definition over the caller', () => trackSaveCreditCard(card), { component_type: 'button' }],
  ['the bag', () => trackHowToPayActivity(shown, [{ menuItemId: 7 }]), { action: 'start', product_1_name: 7 }],
])('tells of %s', (_, track, fields) => {
  // Nothing is awaited here, so a tracking call has to reach logEvent before it returns. An await
  // placed ahead of logEvent would leave the next line with no call to find.
  track();
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(expect.any(String), expect.objectContaining(fields));
});

it('names no error when the dialog had none', () => {
  trackErrorModalClose();
  expect(vi.mocked(logEvent).mock.lastCall?.[1]).not.toHaveProperty('error_name');
});
