import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export const GET_REWARDS_POINTS_EXPIRATION = 'GET_REWARDS_POINTS_EXPIRATION';
export const GET_REWARDS_POINTS_EXPIRATION_SUCCESS = 'GET_REWARDS_POINTS_EXPIRATION_SUCCESS';
// The blank at the end belongs to the value.
export const GET_REWARDS_POINTS_EXPIRATION_FAILURE = 'GET_REWARDS_POINTS_EXPIRATION_FAILURE ';

/** So many points, and the date-time text of their end. */
export type ExpiringPoints = Sent<{ points: number; timeStamp: string }>;
type ExpiringList = readonly (ExpiringPoints | null)[] | null;

export type PointsExpirationResponse = { pointsExpiringSoon?: ExpiringList; pastExpiredPoints?: ExpiringList };

export type RewardsPointsExpiration = {
  /** The first is the one that every screen names. */
  readonly pointsExpiringSoon: readonly ExpiringPoints[];
  readonly pastExpiredPoints: readonly ExpiringPoints[];
};

export const parseRewardsPointsExpirationResponse = (
  sent?: PointsExpirationResponse | null,
): Parsed<RewardsPointsExpiration> | undefined =>
  sent
    ? { pointsExpiringSoon: entriesOf(sent.pointsExpiringSoon), pastExpiredPoints: entriesOf(sent.pastExpiredPoints) }
    : undefined;

/** With `shouldAutoNavigate` the page with all of them opens once they are there. */
export const getRewardsPointsExpirationAction = (shouldShowErrorOnFailure: boolean, shouldAutoNavigate: boolean) =>
  ({ type: GET_REWARDS_POINTS_EXPIRATION, shouldShowErrorOnFailure, shouldAutoNavigate }) as const;
export const getRewardsPointsExpirationSuccessAction = (response?: RewardsPointsExpiration) =>
  ({ type: GET_REWARDS_POINTS_EXPIRATION_SUCCESS, response }) as const;
export const getRewardsPointsExpirationFailureAction = (error?: ApiError) =>
  ({ type: GET_REWARDS_POINTS_EXPIRATION_FAILURE, error }) as const;
