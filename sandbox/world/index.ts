// One small consistent world: what one request changes, the next one shows. Every browser has its own.

import { createAccounts } from './accounts';
import { createAdReports } from './ads';
import { createAdultOffers } from './adultOffers';
import { createCustomerStores } from './customerStores';
import { createCustomers } from './customers';
import { createDestinations } from './deliveries';
import { createFaults } from './faults';
import { createForecourts } from './forecourts';
import { createChargeAnswers, createGiftCards } from './giftCards';
import { createGrants } from './grants';
import { createKitchen } from './kitchen';
import { createMail } from './mail';
import { createMaintenance } from './maintenance';
import { createScreenTexts, createSpotlights } from './messages';
import { createOrderBook } from './orders';
import { createAppSupport, createPreferences } from './preferences';
import { createPurses } from './purses';
import { createPushes } from './pushes';
import { createQuestions } from './questions';
import { createRecords } from './records';
import { createRewardExtras, createRewardStore, createRewardsAccounts, createRewardsGames } from './rewards';
import { createSavedItems } from './savedItems';
import { createDevices, createSessions } from './sessions';

/** A part of the world lives in a module of its own and joins with one line. */
const createParts = () => ({
  isOnline: true,
  faults: createFaults(),
  records: createRecords(),
  accounts: createAccounts(),
  grants: createGrants(),
  mail: createMail(),
  customers: createCustomers(),
  devices: createDevices(),
  sessions: createSessions(),
  preferences: createPreferences(),
  appSupport: createAppSupport(),
  maintenance: createMaintenance(),
  spotlights: createSpotlights(),
  screenTexts: createScreenTexts(),
  pushes: createPushes(),
  questions: createQuestions(),
  kitchen: createKitchen(),
  orderBook: createOrderBook(),
  savedItems: createSavedItems(),
  adReports: createAdReports(),
  purses: createPurses(),
  rewards: createRewardsAccounts(),
  rewardStore: createRewardStore(),
  rewardExtras: createRewardExtras(),
  rewardsGames: createRewardsGames(),
  isLoyaltyDown: false,
  isFrugal: false,
  customerStores: createCustomerStores(),
  destinations: createDestinations(),
  giftCards: createGiftCards(),
  chargeAnswers: createChargeAnswers(),
  isForgetful: false,
  forecourts: createForecourts(),
  adultOffers: createAdultOffers(),
  storesFound: 20,
});

/** What the parts take from their modules belongs to no other world: somebody may change it. */
export const createWorld = () => structuredClone(createParts());

export type World = ReturnType<typeof createWorld>;
