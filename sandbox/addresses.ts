import type { FastifyRequest } from 'fastify';

export type Reached = Pick<FastifyRequest, 'protocol' | 'host'>;

/** The sandbox as the caller reached it: by its name here, by a number from a phone nearby. */
export const originOf = ({ protocol, host }: Reached) => `${protocol}://${host}`;

export const pictureOf = (request: Reached, name: string) => `${originOf(request)}/images/${name}.png`;
