import type { RewardsResponse } from '#/state/actions/rewards/rewards';

export const SET_TOBACCO_LOYALTY_FOUNDATION = 'SET_TOBACCO_LOYALTY_FOUNDATION';

/**
 * What every answer with rewards says of the age-restricted programme; nothing where the customer has no part in it. Only when
 * the gateway was told where the phone is, it may know a better store than the customer has picked.
 */
export const setTobaccoLoyaltyFoundationAction = (
  tobaccoLoyaltySetupResponse: RewardsResponse['tobaccoLoyalty'],
  isPhoneLocated = false,
) => ({ type: SET_TOBACCO_LOYALTY_FOUNDATION, tobaccoLoyaltySetupResponse, isPhoneLocated }) as const;
