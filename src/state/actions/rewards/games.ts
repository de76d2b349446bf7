/*
 * Defines the actions that load the reward games and the parser that prepares the games for them.
 * `parseRewardsGames` drops null entries and fills in the fields that the app counts on; its
 * result is what the success action takes, while the other facts pass through as sent.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import type { OfferId } from './rewardOffer';

export const GET_REWARDS_GAMES = 'GET_REWARDS_GAMES';
export const GET_REWARDS_GAMES_SUCCESS = 'GET_REWARDS_GAMES_SUCCESS';
// The blank at the end belongs to the value.
export const GET_REWARDS_GAMES_FAILURE = 'GET_REWARDS_GAMES_FAILURE ';

/** What the app holds just as it was sent. */
type GameFacts = {
  campaignId: OfferId;
  startDate: string;
  endDate: string;
  header: string;
  subheader: string;
  imageUrl: string;
  /**
   * Text or number, as it came; a reader that sorts by it has to convert it first.
   */
  gamePriority: string | number;
  gameType: string;
  gameName: string;
  cataboomSweepsPoints: string | number;
};

/**
 * Here the link and both numbers may still be missing; `RewardsGame` promises them.
 */
export type GatewayRewardsGame = Sent<
  GameFacts & { gameUrl: string; gamePointsRequired: number; gameEntryCount: number }
>;

/** A sweepstake: points buy entries. */
export type RewardsGame = Sent<GameFacts> & {
  readonly gameUrl: string;
  readonly gamePointsRequired: number;
  /** How often the customer takes part already. */
  readonly gameEntryCount: number;
};

/**
 * The defaults follow the spread so that they win over a null that was sent. A real 0 stays 0.
 */
const parseRewardsGame = (sent: GatewayRewardsGame): Parsed<RewardsGame, GatewayRewardsGame> => ({
  ...sent,
  gameUrl: sent.gameUrl ?? '',
  gamePointsRequired: sent.gamePointsRequired ?? 0,
  gameEntryCount: sent.gameEntryCount ?? 0,
});

/**
 * A missing or null list gives an empty one.
 */
export const parseRewardsGames = (sent?: readonly (GatewayRewardsGame | null)[] | null): RewardsGame[] =>
  entriesOf(sent).map(parseRewardsGame);

export const getRewardsGamesAction = (shouldShowErrorOnFailure: boolean) =>
  ({ type: GET_REWARDS_GAMES, shouldShowErrorOnFailure }) as const;
export const getRewardsGamesSuccessAction = (games: readonly RewardsGame[]) =>
  ({ type: GET_REWARDS_GAMES_SUCCESS, games }) as const;
export const getRewardsGamesFailureAction = (error?: ApiError) => ({ type: GET_REWARDS_GAMES_FAILURE, error }) as const;
