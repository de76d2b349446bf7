import { combineReducers } from 'redux';
import { navigationReducer } from '../navigation/navigationReducer';

// One line a slice, in the order of the root state record.
export const rootReducer = combineReducers({
  nav: navigationReducer,
});

export type RootState = ReturnType<typeof rootReducer>;
