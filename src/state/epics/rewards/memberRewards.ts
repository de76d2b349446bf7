import { catchError, concat, distinctUntilChanged, filter, identity, map, mergeMap, of, skip, switchMap } from 'rxjs';
import { captureException } from '#/foundation/crashReport';
import { validateErrorWrapper } from '#/foundation/errors';
import { navigateAction, to } from '#/router/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import {
  GET_REWARDS_GAMES,
  getRewardsGamesFailureAction,
  getRewardsGamesSuccessAction,
  parseRewardsGames,
} from '#/state/actions/rewards/games';
import {
  GET_REWARDS_POINTS_EXPIRATION,
  getRewardsPointsExpirationAction,
  getRewardsPointsExpirationFailureAction,
  getRewardsPointsExpirationSuccessAction,
  parseRewardsPointsExpirationResponse,
} from '#/state/actions/rewards/pointsExpiration';
import {
  ACTIVATE_PUNCH_CARD,
  activatePunchCardFailureAction,
  activatePunchCardSuccessAction,
  isCardActivated,
} from '#/state/actions/rewards/punchCard';
import { GET_REWARDS_SUCCESS, getRewardsAction } from '#/state/actions/rewards/rewards';
import { epicFailureActionErrorHandler, nameMissingAnswer } from '#/state/epics/failure';
import { lookAgain } from '#/state/epics/lookAgain';
import { oneAtATime } from '#/state/epics/oneAtATime';
import type { Epic } from '#/state/epics/runner';
import { unlessLeft } from '#/state/epics/visit';
import type * as services from '#/state/services/rewards/memberRewards';

const report = (message: string, errorCode: string | undefined, caughtIn: string) =>
  captureException(new Error(message), { extra: { errorCode, caughtIn } });

/** The page itself shows that the games are missing, so no dialog interrupts the customer. */
export const createGetRewardsGamesEpic =
  (getGames: typeof services.getRewardsGames): Epic =>
  on =>
    on(GET_REWARDS_GAMES).pipe(
      switchMap(() =>
        getGames().pipe(
          map(({ games }) => getRewardsGamesSuccessAction(parseRewardsGames(games))),
          catchError(failure => {
            const error = validateErrorWrapper(failure);
            report('GET_REWARDS_GAMES_ERROR', error.error, 'createGetRewardsGamesEpic');
            return of(getRewardsGamesFailureAction(error));
          }),
        ),
      ),
    );

export const createActivatePunchCardEpic =
  (activate: typeof services.activatePunchCard): Epic =>
  on =>
    oneAtATime(on, ACTIVATE_PUNCH_CARD, ({ campaignId }) =>
      activate(campaignId).pipe(
        map(({ status }) => status ?? ''),
        mergeMap(status => [
          activatePunchCardSuccessAction(status, campaignId),
          // What any other word means for the card, or none, only the card itself tells.
          ...(isCardActivated(status) ? [] : [getRewardsAction(false, false, true)]),
        ]),
        catchError(failure => {
          report('ACTIVATE_PUNCH_CARD_ERROR', validateErrorWrapper(failure).error, 'createActivatePunchCardEpic');
          // The answer may be lost and the card begun: only the gateway knows.
          return concat(
            epicFailureActionErrorHandler(nameMissingAnswer(failure), activatePunchCardFailureAction, {
              isAwaited: true,
            }),
            lookAgain(validateErrorWrapper(failure), getRewardsAction(false, false, true)),
          );
        }),
      ),
    );

const toExpiration = navigateAction(to('PointExpirationDetails'));

export const createGetRewardsPointsExpirationEpic =
  (getExpiration: typeof services.getRewardsPointsExpiration): Epic =>
  on =>
    on(GET_REWARDS_POINTS_EXPIRATION).pipe(
      // A load by the app itself must not cancel one that is to open the page.
      mergeMap(({ shouldShowErrorOnFailure, shouldAutoNavigate }) =>
        getExpiration().pipe(
          mergeMap(answer => [
            getRewardsPointsExpirationSuccessAction(parseRewardsPointsExpirationResponse(answer)),
            ...(shouldAutoNavigate ? [hideLoadingAction(), toExpiration] : []),
          ]),
          catchError(error =>
            shouldShowErrorOnFailure
              ? concat(
                  of(hideLoadingAction()),
                  epicFailureActionErrorHandler(error, getRewardsPointsExpirationFailureAction, { isAwaited: true }),
                )
              : of(getRewardsPointsExpirationFailureAction()),
          ),
          shouldAutoNavigate ? unlessLeft(on) : identity,
        ),
      ),
    );

/**
 * Loads the expiring points anew when the balance changes: points that expire soon are spent first, and those that are given back
 * may expire soon.
 */
export const followBalanceEpic: Epic = on =>
  on(GET_REWARDS_SUCCESS).pipe(
    // Without a network the phone's copy stands in.
    filter(({ isAppOnline }) => isAppOnline),
    map(({ rewardsResponse }) => rewardsResponse?.availablePoints),
    distinctUntilChanged(),
    skip(1),
    map(() => getRewardsPointsExpirationAction(false, false)),
  );
