import type { EpicTable } from '#/state/epics/epicOrder';
import { getBalanceDetails } from '#/state/services/giftCards/giftCardBalance';
import { createGetBalanceDetailsEpic } from './giftCardBalance';

export const giftCardsEpics = {
  createGetBalanceDetailsEpic: createGetBalanceDetailsEpic(getBalanceDetails),
} satisfies EpicTable;
