/*
 * Tells whether curbside can be offered: the preference must be on and the delivery options must
 * list it.
 */
import { getPreference, type PreferenceList, remembered } from '#/foundation/commonUtils';
import { CurbsidePreference, DeliveryMethods } from '#/foundation/constants';

type DeliveryOption = { deliveryMethodCode?: number | null };

/**
 * A missing preference counts as off, and upper or lower case makes no difference.
 */
export const isCurbsideEnabled = remembered(
  (preferences: PreferenceList) =>
    getPreference(preferences, CurbsidePreference.IS_CURBSIDE_ENABLED, 'Off')?.toLowerCase() === 'on',
);

export const hasCurbsideAvailable = (
  deliveryOptions: readonly DeliveryOption[] | null | undefined,
  preferences: PreferenceList,
): boolean =>
  isCurbsideEnabled(preferences) &&
  (deliveryOptions?.some(({ deliveryMethodCode }) => deliveryMethodCode === DeliveryMethods.CURBSIDE) ?? false);
