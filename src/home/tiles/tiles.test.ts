/*
 * Checks two decisions behind the tiles on Home: which saved items are shown, and where an ad
 * leads. The ads go through the real parser and a fresh store's state, so a case covers the way
 * from the server's type to the actions. Opening links is mocked, which lets the tests tell a web
 * page from a place in the app.
 */
import { expect, it, vi } from 'vitest';
import { openLink } from '#/platform/links';
import { parseFavoriteRecentMenuItem } from '#/state/actions/home/customerHomeItems';
import { parseCampaigns } from '#/state/actions/menu/retailMediaRecord';
import { startStore } from '#/state/store.testing';
import { followCampaign } from './followCampaign';
import { chooseForHome } from './useSavedItemLists';

// The mock has to return a promise, because followCampaign calls catch on the result.
vi.mock('#/platform/links', () => ({ openLink: vi.fn(async () => {}), canOpenLink: async () => true }));

/**
 * The middle item can't be had, so a limit of one or more has to pass over it.
 */
const items = parseFavoriteRecentMenuItem(
  ['a', 'b', 'c'].map(menuItemUUID => ({ menuItemUUID, isAvailable: menuItemUUID !== 'b' })),
  true,
);

it.each([
  ['says nothing', undefined, ['a', 'c']],
  ['names a number', '1', ['a']],
  ['names none', 'many', []],
])('shows what can be had of the favorites, as many as the chain wants when it %s', (_, description, shown) => {
  const preferences = description ? [{ preferenceCategory: 'max', description }] : [];
  expect(chooseForHome(items, preferences, 'max').map(({ menuItemId }) => menuItemId)).toEqual(shown);
});

/**
 * A tapName replaces the destination that the parser gave; an empty one leaves it as it was. An ad
 * that the parser refuses counts as leading nowhere.
 */
const follow = (type: string, tapName = '') => {
  const [ad] = parseCampaigns([{ campaignId: 1, imageUrl: 'https://x.test/a.png', type, tapName }]);
  return ad
    ? followCampaign({ ...ad, actionDestination: tapName || ad.actionDestination }, startStore().getState())
    : [];
};

it.each<[string, string, object[]]>([
  ['category', 'Donuts', [{ type: 'SET_SELECTED_RETAIL_MEDIA_AD' }, { routeName: 'DeliveryOption' }]],
  ['startdelivery', '', [{ navigationPath: ['DeliveryOption'], navigationParameter: 'startdelivery' }]],
  ['rewardsstore', 'REWARDSTORE', [{ navigationPath: ['Rewards', 'RewardStore'], navigationRoot: 'Tabs' }]],
  ['deepLink', 'findstore', [{ fromOrderFlow: false }, { routeName: 'SelectStore' }]],
  ['deepLink', 'profile', [{ type: 'GET_ACCOUNT' }]],
  // From here on places that the app doesn't have, or that nobody outside may name.
  ['menu', 'associatevalidation', []],
  ['menu', 'WebView', []],
  ['menu', '', [{ navigationPath: ['DeliveryOption'], navigationParameter: '' }]],
  ['external', 'tel:911', []],
])('follows an ad of the type %s to "%s"', (type, destination, actions) => {
  // The list has to match in length, while each action may hold more than is named here. An empty
  // list therefore proves that nothing is dispatched.
  expect(follow(type, destination)).toMatchObject(actions);
  expect(openLink).not.toHaveBeenCalled();
});

it('opens a page of the web outside the app', () => {
  follow('external', 'https://ruvo.example/news');
  expect(openLink).toHaveBeenCalledExactlyOnceWith('https://ruvo.example/news');
});
