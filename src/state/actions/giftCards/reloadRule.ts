import type { ApiError } from '#/foundation/errors';
import { type Parsed, readNumber, type Sent, type SentNumber } from '#/foundation/sent';
import { type Deed, openModalAction } from '#/state/actions/app/modal';
import { readCardId, type SentCardId } from '#/state/actions/pay/cardId';

export const LOAD_RELOAD_RULE = 'LOAD_RELOAD_RULE';
export const LOAD_RELOAD_RULE_SUCCESS = 'LOAD_RELOAD_RULE_SUCCESS';
export const LOAD_RELOAD_RULE_FAILURE = 'LOAD_RELOAD_RULE_FAILURE';
export const RESET_RELOAD_RULE = 'RESET_RELOAD_RULE';
export const SUBMIT_RELOAD_RULE = 'SUBMIT_RELOAD_RULE';
export const SUBMIT_RELOAD_RULE_FAILURE = 'SUBMIT_RELOAD_RULE_FAILURE';
export const SUBMIT_RELOAD_GIFT_CARD = 'SUBMIT_RELOAD_GIFT_CARD';
export const SUBMIT_RELOAD_GIFT_CARD_FAILURE = 'SUBMIT_RELOAD_GIFT_CARD_FAILURE';
export const CHANGE_RELOAD_USING_CARD = 'CHANGE_RELOAD_USING_CARD';

type SentRule = Sent<{
  creditCardID: SentCardId;
  creditCardDesc: string;
  creditCardNumber: string;
  reloadAmount: SentNumber;
  reloadThreshold: SentNumber;
  reloadStatus: string;
  fdcReloadRuleID: SentCardId;
}>;

export type ReloadRuleReply = Sent<{ reloadRule: SentRule }>;

/** The saved credit card that pays. */
export type ReloadCard = {
  readonly creditCardID: number;
  /** What the customer calls it; may be empty. */
  readonly creditCardDesc: string;
  /** As far as it is known: the last four digits as a rule. */
  readonly creditCardNumber: string;
};

/** When a gift card fills itself up, and from where. Other fields of the gateway's go back as they came. */
export type ReloadRule = ReloadCard & {
  readonly fdcReloadRuleID: number;
  /** In dollars; missing when the gateway doesn't tell. */
  readonly reloadAmount?: number;
  readonly reloadThreshold?: number;
  readonly autoReload: boolean;
};

/** What a card is known by where it is reloaded. A card without a rule has the rule 0. */
export type ReloadIds = {
  readonly giftCardID: number;
  readonly fdcGiftCardID: SentCardId;
  readonly fdcReloadRuleID: number;
};

export const toSentDollars = (dollars: number) => dollars.toFixed(2);

/** A rule that doesn't name itself is the one that was asked for, and one that says nothing is off. */
export function parseReloadRule({ reloadRule }: ReloadRuleReply, { fdcReloadRuleID }: ReloadIds): Parsed<ReloadRule> {
  const sent = reloadRule ?? {};
  return {
    ...sent,
    creditCardID: readCardId(sent.creditCardID) ?? 0,
    creditCardDesc: sent.creditCardDesc ?? '',
    creditCardNumber: sent.creditCardNumber ?? '',
    reloadAmount: readNumber(sent.reloadAmount),
    reloadThreshold: readNumber(sent.reloadThreshold),
    autoReload: sent.reloadStatus === 'ACTIVE',
    fdcReloadRuleID: readCardId(sent.fdcReloadRuleID) ?? fdcReloadRuleID,
  };
}

/** What the gateway is to store, or, without a rule's id, to do once. */
export type ReloadRuleUpdate = Omit<ReloadIds, 'fdcReloadRuleID'> & {
  readonly fdcReloadRuleID?: number;
  readonly reloadRule: Partial<ReloadCard> & {
    readonly fdcReloadRuleID?: number;
    readonly autoReload: boolean;
    readonly reloadStatus?: 'ACTIVE' | 'SUSPENDED';
    readonly reloadAmount: string;
    readonly reloadThreshold: string;
  };
};

export const loadReloadRuleAction = (ids: ReloadIds) => ({ type: LOAD_RELOAD_RULE, ...ids }) as const;
export const loadReloadRuleSuccessAction = (reloadRule: ReloadRule) =>
  ({ type: LOAD_RELOAD_RULE_SUCCESS, reloadRule }) as const;
export const loadReloadRuleFailureAction = (error: ApiError) => ({ type: LOAD_RELOAD_RULE_FAILURE, error }) as const;
export const resetReloadRuleAction = () => ({ type: RESET_RELOAD_RULE }) as const;
export const submitReloadRuleAction = (params: ReloadRuleUpdate) => ({ type: SUBMIT_RELOAD_RULE, params }) as const;
export const submitReloadRuleFailureAction = (error: ApiError) =>
  ({ type: SUBMIT_RELOAD_RULE_FAILURE, error }) as const;
/** Once, now. `from` says where the customer goes on afterwards. */
export const submitReloadGiftCardAction = (reloadWrapper: ReloadRuleUpdate, from = '') =>
  ({ type: SUBMIT_RELOAD_GIFT_CARD, reloadWrapper, from }) as const;
export const submitReloadGiftCardFailureAction = (error: ApiError) =>
  ({ type: SUBMIT_RELOAD_GIFT_CARD_FAILURE, error }) as const;
export const changeReloadUsingCardAction = (card: ReloadCard) => ({ type: CHANGE_RELOAD_USING_CARD, ...card }) as const;

const RELOADED = 'Your card was reloaded. Your balance may take a few moments to update.';
/** Said when the reload was found that nobody had answered before. */
const RELOADED_BEFORE = 'Your last reload went through after all. Nothing was charged this time.';

export const reloadSuccessModalOpenAction = (confirmAction: Deed, isEarlier = false) =>
  openModalAction('SUCCESS_MODAL', { confirmAction, content: isEarlier ? RELOADED_BEFORE : RELOADED });
