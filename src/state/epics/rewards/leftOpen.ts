// What was on its way when the app was closed.

import { concat, EMPTY, filter, ignoreElements, map, merge, pairwise, startWith, switchMap, tap } from 'rxjs';
import {
  GET_REWARDS_SUCCESS,
  SELECT_OFFER_SENT,
  SELECT_OFFER_SUCCESS,
  SELECT_OFFER_VOID,
  selectOfferSentAction,
} from '#/state/actions/rewards/rewards';
import { INITIALIZE_SUCCESS } from '#/state/actions/session/session';
import type { Epic } from '#/state/epics/runner';
import { getOpenRedemptions } from '#/state/reducers/rewards/redeemedOffers';
import { keepOpenSelections, recallOpenSelections } from '#/state/services/rewards/openSelections';
import { askOfRedemption } from './redemption';
import { lookUp } from './rewardOutcome';
import { askOfSelection } from './selection';

/** Keeps over a restart what was chosen and may still be paid. */
export const keepOpenSelectionsEpic: Epic = (on, getState) =>
  merge(on(SELECT_OFFER_SENT), on(SELECT_OFFER_SUCCESS), on(SELECT_OFFER_VOID), on(GET_REWARDS_SUCCESS)).pipe(
    map(() => getState().rewards.openSelections),
    startWith([]),
    pairwise(),
    // At the start there are none yet, and those that were kept last time must still be read.
    filter(([before, now]) => before.length + now.length > 0),
    tap(([, now]) => keepOpenSelections(now)),
    ignoreElements(),
  );

/** Tells the customer what became of it, so that they don't pay for it again. */
export const lookUpLeftOpenEpic: Epic = (on, getState) =>
  on(INITIALIZE_SUCCESS).pipe(
    switchMap(async ({ initialized }) => ({
      selections: await recallOpenSelections(),
      redemptions: getOpenRedemptions(initialized.redeemedOffers ?? []),
    })),
    switchMap(({ selections, redemptions }) => {
      if (selections.length + redemptions.length === 0) return EMPTY;
      const questions = [
        ...selections.map(selection => askOfSelection(selection, getState)),
        ...redemptions.map(wish => askOfRedemption(wish, getState)),
      ];
      return concat(selections.map(selectOfferSentAction), lookUp(on, questions));
    }),
  );
