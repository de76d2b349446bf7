// What takes money from a saved credit card. None of it is sent a second time by itself.

import { API_HOST_MG, API_HOST_PG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { SentGiftCard } from '#/state/actions/giftCards/giftCard';
import {
  type ReloadIds,
  type ReloadRuleReply,
  type ReloadRuleUpdate,
  toSentDollars,
} from '#/state/actions/giftCards/reloadRule';
import type { Purchase } from '#/state/actions/giftCards/virtualGiftCard';
import { postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const headers = { 'Content-Type': CONTENT_TYPE };

/** A bank takes its time. Whoever gives up early asks the customer to pay twice. */
export const CHARGE_TIMEOUT = 60_000;

export const virtualGiftCard = ({ autoReload, creditCardId, reloadAmount, reloadThreshold }: Purchase) =>
  sendWithId((own, { customerId }) =>
    postWithAuthorization<SentGiftCard>({
      url: `${API_HOST_MG}/customer/giftcard/virtual`,
      headers: own,
      body: { autoReload, creditCardId, reloadThreshold, reloadAmount: toSentDollars(reloadAmount), customerId },
      timeout: CHARGE_TIMEOUT,
    }),
  );

export const getReloadRule = ({ fdcGiftCardID, fdcReloadRuleID, giftCardID }: ReloadIds) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization<ReloadRuleReply>({
      url: `${API_HOST_PG}/customer/giftcard/get/reload/rule`,
      headers,
      body: {
        customerID: customerId,
        fdcGiftCardID: String(fdcGiftCardID),
        fdcReloadRuleID: String(fdcReloadRuleID),
        giftCardID: String(giftCardID),
      },
      needsBody: true,
    }),
  );

/** Changes the rule that it names; without one it makes a new rule, or reloads the card once. */
export const updateReloadRule = (update: ReloadRuleUpdate) =>
  sendWithId((own, { customerId }) => {
    const save = update.fdcReloadRuleID ? putWithAuthorization : postWithAuthorization;
    return save({
      url: `${API_HOST_PG}/customer/giftcard/reload/rule`,
      headers: own,
      body: { ...update, customerID: customerId },
      timeout: CHARGE_TIMEOUT,
    });
  });
