import { expect, it } from 'vitest';
import { parseDeeplinkPath } from '#/foundation/commonUtils';
import { startStore } from '#/state/store.testing';
import { followLink } from './followLink';

const toTab = (routeName: string, params = {}) => ({ index: 0, actions: [{ action: { routeName, params } }] });

it.each<[string, object[]]>([
  ['rewards', [{ action: toTab('Rewards') }]],
  ['RewardCategory', [{ action: toTab('RewardsLanding', { selectedRewardStoreOffersCategory: 'Drinks' }) }]],
  ['fuel', [{ afterMs: 2000, action: { routeName: 'Fuel' } }]],
  ['startinstore', [{ afterMs: 1000, action: { routeName: 'DeliveryOption', params: { from: 'startinstore' } } }]],
  [
    'campaign&&category=Donuts&menuItem=The%20Club',
    [
      { action: { campaign: { campaignType: 'menuitem', campaignName: 'The Club' } } },
      { afterMs: 1000, action: { routeName: 'DeliveryOption' } },
    ],
  ],
  ['campaign', [{ afterMs: 1000, action: { routeName: 'DeliveryOption' } }]],
  ['preferences', [{ action: { type: 'GET_ACCOUNT', flow: 'edit profile preference' } }]],
  ['associatevalidation', []],
  ['Fuel', []],
  ['WebView&&url=https://elsewhere.test', []],
])('leads from "%s" where the app allows it', (path, steps) => {
  const parsed = parseDeeplinkPath(path);
  expect(parsed && followLink(parsed, 'RewardCategoryDrinks', startStore().getState())).toMatchObject(steps);
  expect(parsed && followLink(parsed, '', startStore().getState())).toHaveLength(steps.length);
});
