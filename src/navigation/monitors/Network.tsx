import { type ReactNode, useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useInterval } from '#/common/hooks/useInterval';
import { RuvoAppState } from '#/foundation/constants';
import { useAppSelector } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { createNetworkCheck } from './networkCheck';

/** The offline screens have a "Try Again". Whoever is elsewhere without a network, as after a sign-out, has none. */
const hasNoWayBack = ({ network, nav }: RootState) =>
  network.isOnline === false && nav.routes[nav.index]?.routeName !== 'Offline';

/** Asks again and again whether the network is there, while the app is in use and thinks it is. */
export function Network({ children }: { children: ReactNode }) {
  const [check] = useState(createNetworkCheck);
  const { isOnline, appTimeOut } = useAppSelector(state => state.network);
  const isStranded = useAppSelector(hasNoWayBack);
  const appState = useAppSelector(state => state.session.ruvoAppState);

  useInterval(() => {
    if (appState === RuvoAppState.ACTIVE && (isOnline || isStranded)) check();
  }, appTimeOut);

  useChange(appState, (now, before) => {
    if (now !== RuvoAppState.ACTIVE) return;
    const isFirstCheck = !before || before === RuvoAppState.UNKNOWN;
    if (isFirstCheck || (before === RuvoAppState.BACKGROUND && isOnline)) check();
  });

  return children;
}

type Props = { children: ReactNode };

/** Draws its children only while the app is online. */
const Online = ({ children }: Props) => (useAppSelector(state => state.network.isOnline) ? children : null);
/** Draws its children only while it is not, and before that is known. */
const Offline = ({ children }: Props) => (useAppSelector(state => state.network.isOnline) ? null : children);

Network.Online = Online;
Network.Offline = Offline;
