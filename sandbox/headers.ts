import type { FastifyRequest } from 'fastify';

/** A header by its name in whatever case; the first of several. */
export function header({ headers }: Pick<FastifyRequest, 'headers'>, name: string) {
  const value = headers[name.toLowerCase()];
  return Array.isArray(value) ? value[0] : value;
}
