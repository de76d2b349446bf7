// Predictions, places, addresses of positions and address checks over the sandbox's two towns, as the outside services that
// the app asks answer them.
import type { FastifyInstance } from 'fastify';
import settings from '../../settings/sandbox.json';
import { bodyWith } from '../schema';
import { ServiceError } from '../serviceError';
import { toPlace } from '../world/addresses';
import { toPosition } from '../world/geography';
import { describe, findAddressAt, findPlaces, type KnownPlace } from './gazetteer';

const MOST_PREDICTIONS = 5;

/** Nobody has to remember the places that were handed out: the id tells which one it is. */
const idOf = (place: KnownPlace) => Buffer.from(describe(place)).toString('base64url');

/**
 * Decodes the description and searches for it again. Each of its words begins itself, so the place
 * is among the matches, and the exact comparison then drops the others. Houses come back this way
 * too, though no list holds them. An id that decodes to nothing, such as "x", finds no place and
 * is answered with 400.
 */
export function findPlace(id: string) {
  const description = Buffer.from(id, 'base64url').toString();
  const place = findPlaces(description).find(one => describe(one) === description);
  if (!place) throw new ServiceError(400, 'INVALID_ARGUMENT', { description: 'There is no such place.' });
  return place;
}

/** A business or a sight is not part of its address. */
export const formatAddress = (place: KnownPlace) =>
  (place.types.includes('establishment') ? place.within : describe(place)).replace(', USA', ` ${place.zipCode}, USA`);

const status = (found: readonly unknown[]) => (found.length ? 'OK' : 'ZERO_RESULTS');

export function placeServices(app: FastifyInstance) {
  // The scope of its own keeps the key check below to these routes; on the app itself it would
  // also stop the other services.
  app.register(async scope => {
    // Runs before the handlers, so a wrong key gets 403 even where the place id is bad as well.
    scope.addHook<{ Querystring: { key?: string } }>('onRequest', async ({ query }) => {
      if (query.key !== settings.GOOGLE_PLACES_API_KEY) {
        throw new ServiceError(403, 'REQUEST_DENIED', { description: 'The provided API key is invalid.' });
      }
    });

    scope.get<{ Querystring: { input?: string } }>('/google/maps/api/place/autocomplete/json', async ({ query }) => {
      // The cut comes after the ranking, so the best matches are the ones that stay. Missing input
      // counts as empty text and gives ZERO_RESULTS.
      const predictions = findPlaces(query.input ?? '')
        .slice(0, MOST_PREDICTIONS)
        .map(place => ({
          description: describe(place),
          place_id: idOf(place),
          types: place.types,
          structured_formatting: { main_text: place.name, secondary_text: place.within },
        }));
      return { status: status(predictions), predictions };
    });

    scope.get<{ Params: { placeId: string } }>('/google/v1/places/:placeId', async ({ params }) => {
      const place = findPlace(params.placeId);
      return {
        displayName: { text: place.name, languageCode: 'en' },
        location: toPosition(place.place),
        formattedAddress: formatAddress(place),
      };
    });

    scope.get<{ Querystring: { latlng?: string } }>('/google/maps/api/geocode/json', async ({ query }) => {
      // Without a comma the longitude stays NaN, which findAddressAt answers with no address, so a
      // missing or half position gives ZERO_RESULTS instead of an error.
      const [latitude = Number.NaN, longitude = Number.NaN] = (query.latlng ?? '').split(',').map(Number);
      const address = findAddressAt(toPlace({ latitude, longitude }));
      // A list of one or none, since only the nearest door is looked for.
      const results = (address ? [address] : []).map(house => {
        const { latitude: lat, longitude: lng } = toPosition(house.place);
        return { formatted_address: formatAddress(house), place_id: idOf(house), geometry: { location: { lat, lng } } };
      });
      return { status: status(results), results };
    });

    // The double colon is how the router writes a plain colon; a single one would start a
    // parameter. Clients call /google/v1:validateAddress.
    scope.post<{ Body: { address: { addressLines?: string[] } } }>(
      '/google/v1::validateAddress',
      { schema: bodyWith({ address: 'object' }) },
      async ({ body }) => {
        // Only the best match counts. Houses come first, so "1020 Main Street, Larkmoor, KS 67496"
        // is judged as PREMISE, while number 9999 fits nothing and falls back to OTHER.
        const [place] = findPlaces((body.address.addressLines ?? []).join(' '));
        return { result: { verdict: { validationGranularity: place?.granularity ?? 'OTHER' } } };
      },
    );
  });
}
