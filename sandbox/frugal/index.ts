/*
 * Merges the tables into one, keyed by method and route pattern such as "GET /v6/orders/:orderId",
 * and applies it in a hook that runs before an answer is turned into JSON. The hook looks the
 * route up and either sends a fixed text or has the record cut down. Cutting builds new records,
 * so the handler's own objects stay unchanged.
 */
import type { FastifyInstance } from 'fastify';
import { isRecord } from '../../src/foundation/commonUtils/values';
import { accountAnswers } from './account';
import type { FrugalAnswer, FrugalAnswers } from './answers';
import { fuelAnswers } from './fuel';
import { homeAnswers } from './home';
import { orderAnswers } from './orders';
import { payAnswers } from './pay';
import { rewardsAnswers } from './rewards';
import { storeAnswers } from './stores';

/** A feature a line. */
export const frugalAnswers: FrugalAnswers = {
  ...orderAnswers,
  ...storeAnswers,
  ...homeAnswers,
  ...accountAnswers,
  ...fuelAnswers,
  ...payAnswers,
  ...rewardsAnswers,
};

const SERVICES = ['/v6/', '/mobile/api/', '/paymentgateway/'];

/**
 * Zero, false, empty texts and empty records count as something and stay.
 */
const isNothing = (value: unknown) => value === null || (Array.isArray(value) && value.length === 0);

/**
 * For 'store' and ['store.timeZone', 'tax'] this gives ['timeZone']: the paths that go on below
 * that field.
 */
const pathsIn = (name: string, paths: readonly string[]) =>
  paths.flatMap(path => (path.startsWith(`${name}.`) ? path.slice(name.length + 1) : []));

/**
 * A list passes the same paths on to each entry, so a path has no step for the list itself.
 */
function shorten(value: unknown, leftOut: readonly string[]): unknown {
  if (Array.isArray(value)) return value.map(entry => shorten(entry, leftOut));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, field]) => !leftOut.includes(name) && !isNothing(field))
      .map(([name, field]) => [name, shorten(field, pathsIn(name, leftOut))]),
  );
}

const describe = (payload: unknown, answer: Exclude<FrugalAnswer, string>) => {
  if (!('only' in answer)) return shorten(payload, answer);
  // Top level only: the values kept aren't shortened, and a missing one is undefined, which JSON
  // leaves out.
  return isRecord(payload) ? Object.fromEntries(answer.only.map(name => [name, payload[name]])) : payload;
};

/**
 * A route that isn't listed gets an empty list, so it still loses its nulls and empty lists.
 */
const findAnswer = (route: string) => Object.entries(frugalAnswers).find(([name]) => name === route)?.[1] ?? [];

/** On a frugal day the chain's services say no more than they must. */
export function frugalDays(app: FastifyInstance) {
  app.addHook('preSerialization', async ({ world, method, routeOptions: { url = '' } }, reply, payload) => {
    const isAsked = world.isFrugal && SERVICES.some(service => url.startsWith(service));
    if (!isAsked || reply.statusCode >= 400) return payload;
    const answer = findAnswer(`${method} ${url}`);
    if (typeof answer !== 'string') return describe(payload, answer);
    // A text returned from here would be turned into JSON, quotes and all; this serializer sends
    // it as it stands and ignores the record.
    reply.serializer(() => answer);
    return payload;
  });
}
