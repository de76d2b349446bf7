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
import type { LoadingTable } from './loadingTable';

const appLoading: LoadingTable = {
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
