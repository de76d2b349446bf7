import type { FastifyInstance } from 'fastify';

/** The programme for adults: its stores, offers and extras. */
export function tobaccoRoutes(_app: FastifyInstance) {}
