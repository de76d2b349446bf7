import { useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { NavigationRoot } from '#/router/NavigationRoot';
import { SwitchNavigator } from '#/router/SwitchNavigator';
import type { AppAction } from '#/state/actions';
import type { RootState } from '#/state/storeRef';
import { addListener } from './navigationState';
import { baseRouter } from './routes';

const subscribe = (onChange: () => void) => addListener(onChange).remove;

/** Draws the shown flow from the navigation state in the store. */
export function BaseNavigator() {
  const { getState, dispatch } = useStore<RootState, AppAction>();
  const getNavigationState = () => getState().nav;
  const state = useSyncExternalStore(subscribe, getNavigationState);
  return (
    <NavigationRoot state={state} getState={getNavigationState} dispatch={dispatch}>
      {navigation => <SwitchNavigator navigation={navigation} router={baseRouter} />}
    </NavigationRoot>
  );
}
