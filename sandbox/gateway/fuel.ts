import type { FastifyInstance } from 'fastify';

/** The forecourts: pumps, what they hold and charge, receipts. */
export function fuelRoutes(_app: FastifyInstance) {}
