/*
 * Describes what members get without paying points, and the games that they enter with points.
 * Both factories return new lists with dates counted from the call. The lists hold only the
 * campaigns; how far a customer has come is kept in the RewardsAccount, which refers to them by
 * campaignId.
 */
import { inDays } from '../time';

type Extra = {
  /**
   * The key under which an account keeps its punches: Ann's 'coffee-club': 4 stands against a
   * totalCount of 6, so two are left. Renaming a campaign here without the accounts would cut that
   * tie.
   */
  campaignId: string;
  /**
   * Decides which of the optional fields make sense: totalCount, counts and optinRequired are set
   * on punch cards alone.
   */
  extrasType: 'PunchCard' | 'Points' | 'Savings';
  extrasCategory: string;
  name: string;
  header: string;
  subheader: string;
  description: string;
  picture: string;
  fulfillmentChannel: string[];
  /** Where in the menu it can be used. */
  deeplinkType?: 'category' | 'menuitem';
  /**
   * Set together with deeplinkType or not at all. For 'category' it holds the category's name,
   * such as 'Bakery'; the fuel savings lead nowhere in the menu and have neither.
   */
  catalogDeeplink?: string;
  /** On its tile, and in its sheet. */
  extrasDisplayName: string;
  /**
   * Longer than description where the sheet has more to tell: the coffee club adds here that the
   * seventh is free, which goes with a totalCount of 6.
   */
  extrasOverlayDescription: string;
  disclaimerType?: string;
  /**
   * Left out where an extra has no end of its own, as with the double points and the fuel savings,
   * so a reader has to cope with undefined.
   */
  endDate?: string;
  /** Of a punch card: how many it takes, what counts, and whether it has to be begun. */
  totalCount?: number;
  counts?: readonly string[];
  /**
   * Left out means no. The donut card sets it, and begunCards in the account holds the cards that
   * were begun; the coffee card counts from the start.
   */
  optinRequired?: boolean;
};

/** What members get without spending points. */
export const createRewardExtras = (): Extra[] => [
  {
    campaignId: 'coffee-club',
    extrasType: 'PunchCard',
    extrasCategory: 'food_beverage',
    name: 'Coffee club',
    header: 'Coffee club',
    subheader: 'Your 7th coffee is free',
    description: 'Each coffee counts, whatever its size.',
    picture: 'coffee',
    fulfillmentChannel: ['RUVO_APP', 'INSTORE_REGISTER'],
    deeplinkType: 'category',
    catalogDeeplink: 'Coffee & Tea',
    extrasDisplayName: 'Coffee club',
    extrasOverlayDescription: 'Each coffee counts, whatever its size. The seventh is on us.',
    totalCount: 6,
    counts: ['coffee'],
    endDate: inDays(75),
  },
  {
    campaignId: 'donut-dozen',
    extrasType: 'PunchCard',
    extrasCategory: 'food_beverage',
    name: 'Donut dozen',
    header: 'Donut dozen',
    subheader: 'Twelve donuts, then a box',
    description: 'Begin the card, and every donut counts from then on.',
    picture: 'donut',
    fulfillmentChannel: ['RUVO_APP', 'INSTORE_REGISTER'],
    deeplinkType: 'category',
    catalogDeeplink: 'Bakery',
    extrasDisplayName: 'Donut dozen',
    extrasOverlayDescription: 'Begin the card, and every donut counts from then on. Twelve bring a box.',
    totalCount: 12,
    counts: ['donut'],
    optinRequired: true,
    endDate: inDays(40),
  },
  {
    campaignId: 'sandwich-points',
    extrasType: 'Points',
    extrasCategory: 'food_beverage',
    name: 'Double points on sandwiches',
    header: '2x points',
    subheader: 'On every sandwich',
    description: 'All day, every day of this month.',
    picture: 'sandwich',
    fulfillmentChannel: ['RUVO_APP'],
    deeplinkType: 'category',
    catalogDeeplink: 'Sandwiches & Salads',
    extrasDisplayName: '2x points on sandwiches',
    extrasOverlayDescription: 'Every sandwich brings double points, all day, every day of this month.',
  },
  {
    campaignId: 'member-fuel',
    extrasType: 'Savings',
    extrasCategory: 'fuel',
    name: 'Member price at the pump',
    header: 'Save 3¢',
    subheader: 'On every gallon',
    description: 'Scan your rewards card before you fill up.',
    picture: 'fuel',
    disclaimerType: 'fuel',
    extrasDisplayName: 'Save 3¢ on every gallon',
    extrasOverlayDescription: 'Scan your rewards card at the pump or at the register before you fill up.',
    fulfillmentChannel: ['INSTORE_REGISTER'],
  },
];

/** Points buy entries, and somebody wins. */
export const createRewardsGames = () => [
  {
    campaignId: 'road-trip',
    gameName: 'Road trip',
    header: 'A week on the road',
    subheader: 'The tank is on us',
    picture: 'fuel',
    gamePointsRequired: 100,
    startDate: inDays(-10),
    endDate: inDays(20),
  },
  {
    campaignId: 'year-of-coffee',
    gameName: 'A year of coffee',
    header: 'A year of coffee',
    subheader: 'One cup a day',
    picture: 'coffee',
    gamePointsRequired: 250,
    startDate: inDays(-3),
    endDate: inDays(27),
  },
];
