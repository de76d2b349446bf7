/*
 * Checks the place services through HTTP requests injected into a whole sandbox. Suggestions are
 * followed from typed text to the details of the place and on to the address at its position, so
 * that ids and coordinates must survive the round trip. The other tests cover unknown places,
 * refused keys and how exact an address is judged to be.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import settings from '../../settings/sandbox.json';
import { createSandbox } from '../server';

let app: FastifyInstance;
beforeEach(async () => {
  app = await createSandbox();
});

const key = settings.GOOGLE_PLACES_API_KEY;
/**
 * The key goes along with each request; a query that names its own key would replace it, as it is
 * spread later.
 */
const ask = async (path: string, query: object = {}) =>
  (await app.inject({ url: `/google/${path}`, query: { key, ...query } })).json();
const suggest = async (input: string) => (await ask('maps/api/place/autocomplete/json', { input })).predictions;

it.each([
  ['lark', 'Larkmoor, KS, USA', 'locality'],
  ['67497', 'Tansy Creek, KS, USA', 'locality'],
  ['market st', 'Market Street, Tansy Creek, KS, USA', 'route'],
  ['1020 main', '1020 Main Street, Larkmoor, KS, USA', 'street_address'],
  ['library', 'Larkmoor Public Library, 1310 Main Street, Larkmoor, KS, USA', 'establishment'],
])('suggests for "%s" a place that has an address on the map', async (typed, description, type) => {
  // Only the first suggestion is looked at, so the ranking is tested along with the matching.
  const [first] = await suggest(typed);
  expect(first).toMatchObject({ description, types: expect.arrayContaining([type]) });

  const { location, formattedAddress } = await ask(`v1/places/${first.place_id}`, { fields: 'location' });
  expect(formattedAddress).toMatch(/KS 6749[67], USA$/);
  // The nearest door need not be the place itself, hence a pattern: some house number and one of
  // the two zip codes.
  const near = await ask('maps/api/geocode/json', { latlng: `${location.latitude},${location.longitude}` });
  expect(near.results[0].formatted_address).toMatch(/^\d+ .+, KS 6749[67], USA$/);
});

it('knows nothing beyond the two towns', async () => {
  expect(await suggest('Atlantis')).toEqual([]);
  expect((await ask('maps/api/geocode/json', { latlng: '51.5,-0.1' })).results).toEqual([]);
  expect((await app.inject({ url: '/google/v1/places/x', query: { key } })).statusCode).toBe(400);
  // The id is as unknown as above, but the key is checked first.
  expect((await app.inject({ url: '/google/v1/places/x', query: { key: 'guess' } })).statusCode).toBe(403);
});

it.each([
  ['1020 Main Street, Larkmoor, KS 67496', 'PREMISE'],
  ['Larkmoor Public Library, 1310 Main Street, Larkmoor, KS 67496, USA', 'PREMISE'],
  ['Main Street, Larkmoor', 'ROUTE'],
  ['9999 Main Street, Larkmoor', 'OTHER'],
])('knows how exact "%s" is', async (line, validationGranularity) => {
  const payload = { address: { regionCode: 'US', addressLines: [line] } };
  // The key stands in the URL for a POST too, because the check reads the query alone.
  const reply = await app.inject({ method: 'POST', url: `/google/v1:validateAddress?key=${key}`, payload });
  expect(reply.json()).toEqual({ result: { verdict: { validationGranularity } } });
});
