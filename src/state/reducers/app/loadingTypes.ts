import { accountLoading } from '#/state/reducers/account';
import { bagLoading } from '#/state/reducers/bag';
import { fuelLoading } from '#/state/reducers/fuel';
import { itemsLoading } from '#/state/reducers/items';
import { menuLoading } from '#/state/reducers/menu';
import { payLoading } from '#/state/reducers/pay';
import { rewardsLoading } from '#/state/reducers/rewards';
import { sessionLoading } from '#/state/reducers/session';
import { storesLoading } from '#/state/reducers/stores';
import { tobaccoLoading } from '#/state/reducers/tobacco';

/**
 * Which actions raise the loading overlay and which lower it. It goes by the type alone: the latest start or end wins,
 * nothing is counted. Each feature lists its own beside its slices, by their values, since the features need not be
 * loaded to be matched.
 */
export type LoadingTypes = { starts: readonly string[]; ends: readonly string[] };

const appLoading: LoadingTypes = {
  starts: ['SHOW_LOADING'],
  ends: ['HIDE_LOADING'],
};

const all = [
  appLoading,
  sessionLoading,
  accountLoading,
  storesLoading,
  menuLoading,
  itemsLoading,
  bagLoading,
  payLoading,
  rewardsLoading,
  fuelLoading,
  tobaccoLoading,
];

export const STARTS_LOADING: ReadonlySet<string> = new Set(all.flatMap(({ starts }) => starts));
export const ENDS_LOADING: ReadonlySet<string> = new Set(all.flatMap(({ ends }) => ends));
