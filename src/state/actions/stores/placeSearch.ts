/*
 * Supports searching for a place by typed text. A search string goes out with
 * `getSuggestionsAction`, the reply passes through `parsePredictions`, and the usable places
 * return in the success action. The other actions clear the results, keep the input's text and
 * mark a change of location.
 */
import type { ApiError } from '#/foundation/errors';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export const GET_SUGGESTIONS = 'GET_SUGGESTIONS';
export const GET_SUGGESTIONS_SUCCESS = 'GET_SUGGESTIONS_SUCCESS';
export const GET_SUGGESTIONS_FAILURE = 'GET_SUGGESTIONS_FAILURE';
export const CLEAR_SEARCH_RESULTS = 'CLEAR_SEARCH_RESULTS';
export const SET_DID_CHANGE_SEARCH_LOCATION = 'SET_DID_CHANGE_SEARCH_LOCATION';
export const SET_SEARCH_LOCATION_INPUT_VALUE = 'SET_SEARCH_LOCATION_INPUT_VALUE';

/** A place that the typed text may mean. */
export type PlacePrediction = {
  readonly place_id: string;
  readonly description: string;
  /** "establishment" marks a business. */
  readonly types: readonly string[];
  readonly structured_formatting: { readonly main_text: string; readonly secondary_text: string };
  readonly id?: string | null;
};

/**
 * Loosened at two levels: the formatting can be missing, and so can either text inside it.
 */
type SentPrediction = Sent<
  Omit<PlacePrediction, 'structured_formatting'> & {
    structured_formatting: Sent<PlacePrediction['structured_formatting']>;
  }
>;
export type SuggestionsReply = Sent<{ predictions: readonly (SentPrediction | null)[] }>;

/** Drops what can't be shown or can't be looked up. */
export const parsePredictions = ({ predictions }: SuggestionsReply): Parsed<PlacePrediction>[] =>
  entriesOf(predictions).flatMap(({ place_id, description, types, structured_formatting, id }) => {
    // An empty list makes `flatMap` add nothing, while the object returned below is added as one
    // entry. Empty texts count as missing.
    if (!place_id || !description) return [];
    // Destructuring null or undefined would throw, hence the empty object.
    const { main_text, secondary_text } = structured_formatting ?? {};
    // With only the description "Main St, Springfield", `main_text` becomes that whole text and
    // `secondary_text` an empty one. Readers can therefore use both, and `types`, without checks.
    return {
      id,
      place_id,
      description,
      types: types ?? [],
      structured_formatting: { main_text: main_text ?? description, secondary_text: secondary_text ?? '' },
    };
  });

export const getSuggestionsAction = (searchString: string) => ({ type: GET_SUGGESTIONS, searchString }) as const;
/**
 * Takes an object with `predictions`, whereas the parser returns a bare list, so wrap it first.
 */
export const getSuggestionsSuccessAction = (response: { readonly predictions: readonly PlacePrediction[] }) =>
  ({ type: GET_SUGGESTIONS_SUCCESS, response }) as const;
export const getSuggestionsFailureAction = (error: ApiError) => ({ type: GET_SUGGESTIONS_FAILURE, error }) as const;
export const clearSearchResultsAction = () => ({ type: CLEAR_SEARCH_RESULTS }) as const;
/** True while the map moves to a place that was chosen. */
export const setDidChangeSearchLocationAction = (didChangeSearchLocation: boolean) =>
  ({ type: SET_DID_CHANGE_SEARCH_LOCATION, didChangeSearchLocation }) as const;
export const setSearchLocationInputValueAction = (searchInputValue: string) =>
  ({ type: SET_SEARCH_LOCATION_INPUT_VALUE, searchInputValue }) as const;
