import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

/** An offer of the rewards store, activated offline, with so many hours left. */
export const activated = (offerId: string, hours: number, fields: RedeemedOffer = {}): RedeemedOffer => ({
  offerId,
  redemptionTime: '2026-05-01T14:03:07-04:00',
  redemptionExpirationTime: inHours(hours),
  isSynced: false,
  isBonusOffer: false,
  ...fields,
});
