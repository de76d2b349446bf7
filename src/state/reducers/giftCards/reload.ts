import type { AppAction } from '#/state/actions';
import * as alert from '#/state/actions/giftCards/reloadAlert';
import * as reload from '#/state/actions/giftCards/reloadRule';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { type Attempt, failed, idle, underWay } from '#/state/reducers/attempt';

type ReloadRuleState = Attempt & {
  /** That of the card on the screen, as the gateway has it. */
  reloadRule: reload.ReloadRule | null;
  /** The credit card that the customer has just chosen, be it for the rule, for one reload or for a new gift card. */
  card: reload.ReloadCard | null;
};

const noRule: ReloadRuleState = { ...idle, reloadRule: null, card: null };

export function reloadRuleReducer(state = noRule, action: AppAction): ReloadRuleState {
  switch (action.type) {
    case reload.LOAD_RELOAD_RULE:
      return { ...noRule, ...underWay };
    // The next card may have no rule, and must not get that of the last one.
    case reload.LOAD_RELOAD_RULE_SUCCESS:
      return state.isLoading ? { ...noRule, reloadRule: action.reloadRule } : state;
    case reload.LOAD_RELOAD_RULE_FAILURE:
      return state.isLoading ? { ...state, ...failed(action.error) } : state;
    case reload.SUBMIT_RELOAD_RULE:
    case reload.SUBMIT_RELOAD_GIFT_CARD:
      return { ...state, ...underWay };
    case reload.SUBMIT_RELOAD_RULE_FAILURE:
    case reload.SUBMIT_RELOAD_GIFT_CARD_FAILURE:
      return { ...state, ...failed(action.error) };
    case reload.CHANGE_RELOAD_USING_CARD: {
      const { creditCardID, creditCardDesc, creditCardNumber } = action;
      return { ...state, card: { creditCardID, creditCardDesc, creditCardNumber } };
    }
    case reload.RESET_RELOAD_RULE:
    case LOGOUT_SUCCESS:
      return noRule;
    default:
      return state;
  }
}

type ReloadAlertState = Attempt & {
  /** The card whose choice it is. */
  giftCardID?: number;
  thresholds: readonly alert.ReloadAlertThreshold[] | null;
};

const noAlert: ReloadAlertState = { ...idle, thresholds: null };

/** The page may have been opened anew while the choice was on its way. */
function takeChoice(state: ReloadAlertState, { giftCardID, customThreshold }: alert.AlertChoice): ReloadAlertState {
  if (giftCardID !== state.giftCardID || !state.thresholds) return state;
  const thresholds = state.thresholds.map(threshold => ({
    ...threshold,
    isSelected: threshold.customizedThresholdValue === customThreshold,
  }));
  return { ...state, thresholds };
}

export function reloadAlertReducer(state = noAlert, action: AppAction): ReloadAlertState {
  switch (action.type) {
    case alert.GET_RELOAD_ALERT:
      return { ...noAlert, ...underWay, giftCardID: action.giftCardID };
    case alert.GET_RELOAD_ALERT_SUCCESS:
      return { ...state, ...idle, thresholds: action.thresholds };
    case alert.GET_RELOAD_ALERT_FAILURE:
      return { ...state, ...failed(action.error) };
    case alert.LOAD_RELOAD_ALERT_SUCCESS:
      return takeChoice(state, action);
    case LOGOUT_SUCCESS:
      return noAlert;
    default:
      return state;
  }
}
