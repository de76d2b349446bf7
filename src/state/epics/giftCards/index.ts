/*
 * Hands the service functions to the epic factories of this folder and gathers the finished epics
 * in one table. The factories are called once, when the module is first loaded.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import * as charges from '#/state/services/giftCards/charges';
import * as services from '#/state/services/giftCards/giftCards';
import * as add from './addGiftCard';
import * as cards from './giftCards';
import * as reload from './reloadRule';
import * as removal from './removeGiftCard';
import { createVirtualGiftCardEpic } from './virtualGiftCard';

/**
 * These are taken out by name because more than one epic gets them.
 */
const { getGiftCards, getBalanceDetails, getGiftCardTransactions, removeGiftCard } = services;
/**
 * Saving a rule and making a single reload go through this same call.
 */
const { updateReloadRule } = charges;

/**
 * The epics that charge also get functions that only read: updateReloadRuleEpic looks up the
 * card's present rule with them, and reloadGiftCardRuleEpic searches the movements. The satisfies
 * clause checks the table against EpicTable but keeps its exact keys, so an epic can still be
 * picked by name.
 */
export const giftCardsEpics = {
  createGetReloadAlertValuesEpic: cards.createGetReloadAlertValuesEpic(services.getReloadAlertValues),
  CreateLoadReloadAlertValuesEpic: cards.CreateLoadReloadAlertValuesEpic(services.setReloadAlertValue),
  createAddCardEpic: add.createAddCardEpic(services.addGiftCard),
  createLinkedCardEpic: add.createLinkedCardEpic(services.linkGiftCard, getGiftCards),
  createAddGiftCardNavigatorEpic: add.createAddGiftCardNavigatorEpic(),
  createVirtualGiftCardEpic: createVirtualGiftCardEpic(charges.virtualGiftCard, getBalanceDetails, getGiftCards),
  createGiftCardsEpic: cards.createGiftCardsEpic(getGiftCards),
  getReloadRuleEpic: reload.getReloadRuleEpic(charges.getReloadRule),
  updateReloadRuleEpic: reload.updateReloadRuleEpic(updateReloadRule, getGiftCards, getBalanceDetails),
  reloadGiftCardRuleEpic: reload.reloadGiftCardRuleEpic(updateReloadRule, getGiftCardTransactions),
  createRemoveGiftCardEpic: removal.createRemoveGiftCardEpic(removeGiftCard, getGiftCards),
  createRemoveGiftCardProfileEpic: removal.createRemoveGiftCardProfileEpic(removeGiftCard, getGiftCards),
  createGetBalanceDetailsEpic: cards.createGetBalanceDetailsEpic(getBalanceDetails),
  createSetPrimaryCardEpic: cards.createSetPrimaryCardEpic(services.setAsPrimaryCard),
  createSetCardNameEpic: cards.createSetCardNameEpic(services.setCardName),
  createGiftCardTransactionEpic: cards.createGiftCardTransactionEpic(getGiftCardTransactions),
} satisfies EpicTable;
