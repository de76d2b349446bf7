// What turns typed texts and positions into places. These services know nothing of the app or its customers, and fail with
// a text: whoever asks decides what is usable, and what to say.
import { catchError, map, type Observable, throwError } from 'rxjs';
import {
  GOOGLE_ADDRESS_VALIDATION_API_URL,
  GOOGLE_GEOCODE_API_URL,
  GOOGLE_PLACES_API_KEY,
  GOOGLE_PLACES_API_URL,
  GOOGLE_PLACES_AUTO_COMPLETE_API_URL,
} from '#/foundation/config';
import { API_REQUEST_TIMEOUT, CONTENT_TYPE } from '#/foundation/constants';
import { isPosition, type Position } from '#/foundation/distance';
import type { Sent } from '#/foundation/sent';
import type { PlaceDetails } from '#/state/actions/delivery/deliveryAddress';
import type { SuggestionsReply } from '#/state/actions/stores/placeSearch';
import { get, post } from '#/state/services/apiClient';

type AddressAt = Sent<{
  formatted_address: string;
  place_id: string;
  geometry: Sent<{ location: Sent<{ lat: number; lng: number }> }>;
}>;
type GeocodeReply = Sent<{ results: readonly AddressAt[] }>;

export type AddressValidationReply = Sent<{
  result: Sent<{ verdict: Sent<{ validationGranularity: string }> }>;
}>;

/**
 * Subscribers get these texts as the error value itself, so whoever compares them depends on the
 * exact wording.
 */
const NO_LOCATION = 'No GoogleLocation Data';
const NO_VALIDATION = 'No Google Address Validation Data';

/**
 * Named like the request option, so that the requests below can take it in shorthand.
 */
const timeout = API_REQUEST_TIMEOUT;

/**
 * Takes the text first and gives back an operator for pipe; Reply is inferred anew for each
 * source. It replaces whatever error comes from above it, including one thrown in a map, so it has
 * to stand last in the pipe. The first cause is dropped.
 */
const failingWith =
  (text: string) =>
  <Reply>(reply: Observable<Reply>) =>
    reply.pipe(catchError(() => throwError(() => text)));

/**
 * The id is one segment of the path: encoded, a/b becomes a%2Fb and can't point elsewhere. Errors
 * leave here as they are; the callers add failingWith.
 */
const askForPlace = (placeId: string, fields: string) =>
  get<PlaceDetails>({
    url: `${GOOGLE_PLACES_API_URL}/${encodeURIComponent(placeId)}?fields=${encodeURIComponent(fields)}&key=${GOOGLE_PLACES_API_KEY}`,
    timeout,
  });

/**
 * The limits are appended as they stand, so they must bring their own & and be encoded already.
 * Only the typed text is encoded here.
 */
const suggest = (limits: string) => (text: string) =>
  get<SuggestionsReply>({
    url: `${GOOGLE_PLACES_AUTO_COMPLETE_API_URL}/autocomplete/json?input=${encodeURIComponent(text)}&key=${GOOGLE_PLACES_API_KEY}${limits}`,
  });

export const getSuggestions = suggest('');
/** Nobody delivers abroad. */
export const getDeliveryLocations = suggest('&components=country:us');

/** Nothing for a place whose position is half known. */
export const getGooglePlaceCoordinates = (placeId: string): Observable<Position | undefined> =>
  askForPlace(placeId, 'location').pipe(
    map(({ location }) => {
      // Serves only to leave the map: failingWith turns it into the plain text. A missing location
      // thus fails, while an incomplete one gives undefined.
      if (!location) throw new Error(NO_LOCATION);
      // Copies the two numbers, so nothing else from the reply travels on with the position.
      return isPosition(location) ? { latitude: location.latitude, longitude: location.longitude } : undefined;
    }),
    failingWith(NO_LOCATION),
  );

/**
 * Hands the details on as they came, without the check for a whole position that
 * getGooglePlaceCoordinates makes.
 */
export const getGooglePlacesAdditionalInformation = (placeId: string) =>
  askForPlace(placeId, 'displayName,location,formatted_address').pipe(failingWith(NO_LOCATION));

/**
 * The text goes as a single address line, with the country fixed. The key is joined directly to
 * the configured address, which therefore has to end where the key's value begins.
 */
export const validateSelectedAddress = (text: string) =>
  post<AddressValidationReply>({
    url: `${GOOGLE_ADDRESS_VALIDATION_API_URL}${GOOGLE_PLACES_API_KEY}`,
    headers: { 'Content-Type': CONTENT_TYPE },
    body: { address: { regionCode: 'US', addressLines: [text] } },
    timeout,
  }).pipe(failingWith(NO_VALIDATION));

/** The address at a position. */
export const getGoogleGeocodeCurrentFormattedAddress = ({ latitude, longitude }: Position) =>
  get<GeocodeReply>({
    url: `${GOOGLE_GEOCODE_API_URL}/json?latlng=${latitude},${longitude}&key=${GOOGLE_PLACES_API_KEY}`,
    timeout,
  }).pipe(failingWith(NO_LOCATION));
