import { type ReactNode, useState } from 'react';
import { useChange } from '../../common/useChange';
import { useInterval } from '../../common/useInterval';
import { RuvoAppState } from '../../foundation/constants';
import { useAppSelector } from '../../state/hooks';
import { createNetworkCheck } from './networkCheck';

/** Asks again and again whether the network is there, while the app is in use and thinks it is. */
export function Network({ children }: { children: ReactNode }) {
  const [check] = useState(createNetworkCheck);
  const { isOnline, appTimeOut } = useAppSelector(state => state.network);
  const appState = useAppSelector(state => state.session.ruvoAppState);

  useInterval(() => {
    if (appState === RuvoAppState.ACTIVE && isOnline) check();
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
