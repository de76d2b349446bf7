import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';
import type { AppAction } from './actions';
import type { RootState } from './storeRef';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch<AppAction>>();

/** Until the phone has said how it stands, there is no network. */
export const useIsOnline = () => useAppSelector(state => state.network.isOnline === true);
