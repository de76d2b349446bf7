import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  type AppMessages,
  GET_SCREEN_MESSAGES,
  GET_SCREEN_MESSAGES_FAILURE,
  GET_SCREEN_MESSAGES_SUCCESS,
} from '#/state/actions/app/screenMessages';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type DynamicContentState = {
  screenContent: {
    placement?: string;
    screenMessagesContent?: AppMessages['content'];
    isLoading: boolean;
    error: ApiError | null;
  };
};

const initialState: DynamicContentState = {
  screenContent: { placement: '', screenMessagesContent: [], isLoading: false, error: null },
};

export function dynamicContentReducer(state = initialState, action: AppAction): DynamicContentState {
  switch (action.type) {
    // What was shown before goes at once: a text must not outlive its answer.
    case GET_SCREEN_MESSAGES:
      return { screenContent: { isLoading: true, error: null } };
    case GET_SCREEN_MESSAGES_SUCCESS: {
      const { content, placement } = action.response;
      return { screenContent: { screenMessagesContent: content, placement, isLoading: false, error: null } };
    }
    case GET_SCREEN_MESSAGES_FAILURE:
      return { screenContent: { error: action.error, isLoading: false } };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
