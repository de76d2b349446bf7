/*
 * Loads a card's reload rule, saves a rule, and makes a single reload. Whatever could charge twice
 * is described as a Charge, with a name, an amount, a way to list its traces and a way to send it,
 * and is given to the settle function that onCharge supplies. The result tells through isEarlier
 * whether an earlier attempt turned out to be the one that was made. Failures are shown first, and
 * then the card's data is looked up again.
 */
import { catchError, concat, mergeMap, type Observable, of, switchMap, throwError } from 'rxjs';
import { ScreenName } from '#/foundation/constants';
import { dialogError, unreadableReply, validateErrorWrapper } from '#/foundation/errors';
import { toCents } from '#/foundation/formatters';
import { entriesOf } from '#/foundation/sent';
import { backAction, navigateAction, to } from '#/router/actions';
import { isRouteOpen } from '#/router/routeRecords';
import { unseen } from '#/state/actions/app/common';
import { getBalanceDetailsAction } from '#/state/actions/giftCards/giftCard';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import {
  LOAD_RELOAD_RULE,
  loadReloadRuleFailureAction,
  loadReloadRuleSuccessAction,
  parseReloadRule,
  type ReloadRuleUpdate,
  reloadSuccessModalOpenAction,
  SUBMIT_RELOAD_GIFT_CARD,
  SUBMIT_RELOAD_RULE,
  submitReloadGiftCardFailureAction,
  submitReloadRuleFailureAction,
} from '#/state/actions/giftCards/reloadRule';
import { clearView, errorModalOpenAction } from '#/state/epics/failure';
import { loadOn } from '#/state/epics/loadOn';
import { lookAgain } from '#/state/epics/lookAgain';
import { lookForCard } from '#/state/epics/pay/goneCard';
import { awaitGiftCard } from '#/state/epics/pay/payWays';
import type { Epic } from '#/state/epics/runner';
import { isUndecided } from '#/state/services/api/lostAnswers';
import type * as charges from '#/state/services/giftCards/charges';
import type * as services from '#/state/services/giftCards/giftCards';
import { type Charge, type Charged, uncertainError } from './chargeOutcome';
import { failCharge, onCharge } from './charging';
import { listMovements } from './movements';

/**
 * Derived from the services with type-only imports, so a changed signature shows up here at
 * compile time while the functions themselves are passed in.
 */
type Update = typeof charges.updateReloadRule;
type GetGiftCards = typeof services.getGiftCards;
type GetBalance = typeof services.getBalanceDetails;
type GetTransactions = typeof services.getGiftCardTransactions;

export const getReloadRuleEpic = (getReloadRule: typeof charges.getReloadRule) =>
  loadOn(
    LOAD_RELOAD_RULE,
    getReloadRule,
    (reply, ids) => loadReloadRuleSuccessAction(parseReloadRule(reply, ids)),
    loadReloadRuleFailureAction,
  );

/**
 * Turns a request for a new rule into a change of an existing one. The id is written in both
 * places that hold it, after the spreads, so it replaces the 0 that a new rule carries.
 */
const toChange = (params: ReloadRuleUpdate, fdcReloadRuleID: number): ReloadRuleUpdate => ({
  ...params,
  fdcReloadRuleID,
  reloadRule: { ...params.reloadRule, fdcReloadRuleID, reloadStatus: 'ACTIVE' },
});

/** A card has one rule: each would charge. Where it has got one meanwhile, that one is changed. */
const toNewRule = (
  update: Update,
  getGiftCards: GetGiftCards,
  getBalance: GetBalance,
  params: ReloadRuleUpdate,
): Charge<object> => ({
  name: `rule-${params.giftCardID}`,
  cents: 0,
  // The trace of a rule is its id. An empty list states that the card has no rule, so it may be
  // returned only when the card itself was found; in doubt this has to fail instead.
  listTraces: () =>
    getGiftCards().pipe(
      switchMap(({ giftCards }) => {
        // Compared as strings, so 31002 and "31002" count as the same card.
        const card = entriesOf(giftCards).find(({ giftCardID }) => String(giftCardID) === String(params.giftCardID));
        // A card with rule 7001 gives one trace with the id "7001"; a missing or zero id gives
        // none.
        if (card) return of(card.reloadRuleID ? [{ id: String(card.reloadRuleID) }] : []);
        // A list without the card says nothing of its rule. If the card has gone, the gateway refuses to tell what is on it.
        return getBalance(params.giftCardID).pipe(switchMap(() => throwError(() => unreadableReply)));
      }),
    ),
  // With a rule in the list, its id is turned back into a number and that rule is changed. Without
  // one, the request goes out as it came and creates a rule.
  send: ([rule]) => update(rule ? toChange(params, Number(rule.id)) : params),
});

const uncertainRuleError = dialogError(
  'We Don’t Know Yet',
  'We haven’t heard whether your auto reload was saved. Please look at your card before you change it again.',
);

export const updateReloadRuleEpic =
  (update: Update, getGiftCards: GetGiftCards, getBalance: GetBalance): Epic =>
  (on, getState) =>
    onCharge(on, getState, SUBMIT_RELOAD_RULE, ({ params }, settle) => {
      // A request that names its rule is sent directly, as it can only change that rule. One with
      // the id 0 would create a rule, so it goes through settle. Say a first save of $25 lost its
      // answer but was made as rule 7001, and the customer now saves $40: settle reports the
      // earlier one with trace "7001", and a second update sets that rule to $40.
      const saved: Observable<unknown> = params.fdcReloadRuleID
        ? update(params)
        : settle(toNewRule(update, getGiftCards, getBalance, params)).pipe(
            // The last rule was made after all, and the customer may want another sum by now.
            switchMap(({ isEarlier, trace }) => (isEarlier ? update(toChange(params, Number(trace))) : of(null))),
          );
      return saved.pipe(
        mergeMap(() => [...clearView(), loadGiftCardsAction(), backAction('AutoReload')]),
        catchError(failure => {
          const record = validateErrorWrapper(failure);
          // In both cases nobody knows whether the rule was saved, so the customer is told that
          // and not that it failed. The lookup below still gets the original record.
          const error = failure === uncertainError || isUndecided(record) ? uncertainRuleError : record;
          return concat(
            of(submitReloadRuleFailureAction(error), errorModalOpenAction({ error, confirmText: 'OK' })),
            // Only the list knows what the card has now.
            lookAgain(record, loadGiftCardsAction()),
            of(backAction('AutoReload')),
          );
        }),
      );
    });

const toPump = navigateAction(to('FuelRewardsPayment'));

/**
 * The name holds the card but not the amount, so reloads of two cards are kept apart, while $25
 * and then $40 on one card share a name. The amount is in cents: "25.00" becomes 2500.
 */
const toReload = (update: Update, getTransactions: GetTransactions, reload: ReloadRuleUpdate): Charge<object> => ({
  name: `reload-${reload.giftCardID}`,
  cents: toCents(reload.reloadRule.reloadAmount),
  // Reads the card's movements back to a page with a known one, or a single page when none is
  // known.
  listTraces: known => listMovements(page => getTransactions(page, reload.giftCardID), known),
  // Unlike a rule, a reload has nothing to change, so the traces are not used here.
  send: () => update(reload),
});

export const reloadGiftCardRuleEpic =
  (update: Update, getTransactions: GetTransactions): Epic =>
  (on, getState) =>
    onCharge(on, getState, SUBMIT_RELOAD_GIFT_CARD, (charge, settle) => {
      const { reloadWrapper, from } = charge;
      const { giftCardID } = reloadWrapper;
      const reloadWays = awaitGiftCard(getState, from);
      // Outside the pump, the dialog carries the balance request as its confirm action and the
      // reload screen is left, under the route name that fits where the customer came from. At the
      // pump, the dialog carries the way back there and the ways to pay are loaded for this card.
      const succeed = ({ isEarlier }: Charged<object>) => {
        if (from !== ScreenName.FUEL) {
          return [
            // Should that fail, "try again" would be taken for the reload.
            reloadSuccessModalOpenAction(unseen(getBalanceDetailsAction(giftCardID)), isEarlier),
            backAction(from === ScreenName.CHECKOUT ? 'ReloadGiftCardAtCheckout' : 'ReloadGiftCard'),
          ];
        }
        return [
          // Who has left the pump by now stays where they are.
          reloadSuccessModalOpenAction(isRouteOpen(getState().nav, 'FuelRewardsPayment') ? toPump : null, isEarlier),
          reloadWays(giftCardID),
        ];
      };
      // After a failure the checkout looks again at the ways to pay; elsewhere, the pump included,
      // the card list is used.
      return settle(toReload(update, getTransactions, reloadWrapper)).pipe(
        mergeMap(succeed),
        catchError(failure =>
          concat(
            failCharge(failure, charge, submitReloadGiftCardFailureAction),
            lookForCard(failure, from === ScreenName.CHECKOUT ? reloadWays() : loadGiftCardsAction()),
          ),
        ),
      );
    });
