import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { collectEvent } from '#/platform/eventCollector';
import { createTestNavigation } from '#/router/screen.testing';
import { UnconnectedTabBar } from './TabBar';

vi.mock('#/platform/eventCollector');

const names = ['Home', 'Fuel', 'Order', 'Rewards', 'Scan'];

const dispatched = {
  setTabBarHeight: vi.fn(),
  setSelectedTab: vi.fn(),
  clearOrderHome: vi.fn(),
  verifyRewardCouponStatus: vi.fn(),
  openRewardsUnavailableModal: vi.fn(),
};
const jumpToIndex = vi.fn();
const { navigation, actions } = createTestNavigation({}, 'Tabs');

type Props = Partial<Parameters<typeof UnconnectedTabBar>[0]>;

const bar = (shown: number, props: Props = {}) => (
  <UnconnectedTabBar
    {...dispatched}
    navigation={navigation}
    jumpToIndex={jumpToIndex}
    tabs={names.map((routeName, place) => ({
      route: { routeName, key: routeName },
      options: {},
      focused: place === shown,
    }))}
    authorized
    isRewardsAvailable
    isOfflineRewardSyncActive={false}
    {...props}
  />
);

const press = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));

beforeEach(() => {
  vi.clearAllMocks();
  actions.length = 0;
});

describe('the tab bar', () => {
  it.each([
    ['a guest', { authorized: false }],
    ['the time in which activated offers are reported', { isOfflineRewardSyncActive: true }],
  ])('is not there for %s', (_, props) => {
    render(bar(0, props));
    expect(screen.queryByRole('tablist')).toBeNull();
  });

  it('shows a pressed tab, and tells which one was left', () => {
    render(bar(1));
    press('SCAN');
    expect(jumpToIndex).toHaveBeenCalledWith(4);
    expect(collectEvent).toHaveBeenCalledWith(
      'phone',
      'component_tap',
      expect.objectContaining({ component_label: 'scan', app_screen_view: 'fuelLanding' }),
    );
  });

  it('begins an order above the tabs', () => {
    render(bar(0));
    press('ORDER');
    expect(jumpToIndex).not.toHaveBeenCalled();
    expect(actions).toMatchObject([{ routeName: 'DeliveryOption', key: 'DeliveryOption', params: { slideUp: true } }]);
  });

  it('says why there are no rewards, and stays where it is', () => {
    render(bar(0, { isRewardsAvailable: false }));
    press('Rewards, unavailable');
    expect(dispatched.openRewardsUnavailableModal).toHaveBeenCalledOnce();
    expect(jumpToIndex).not.toHaveBeenCalled();
    expect(collectEvent).not.toHaveBeenCalled();
  });

  it.each([
    ['Scan', 4, 0, 'verifyRewardCouponStatus'],
    ['Fuel', 1, 0, 'verifyRewardCouponStatus'],
    ['Rewards', 3, 0, undefined],
    ['Order', 2, 3, 'clearOrderHome'],
  ] as const)('follows up on leaving %s', (_, from, to, followUp) => {
    const { rerender } = render(bar(from));
    rerender(bar(to));
    rerender(bar(to));
    expect(dispatched.setSelectedTab.mock.calls).toEqual([[from], [to]]);
    for (const name of ['verifyRewardCouponStatus', 'clearOrderHome'] as const) {
      expect(dispatched[name]).toHaveBeenCalledTimes(name === followUp ? 1 : 0);
    }
  });
});
