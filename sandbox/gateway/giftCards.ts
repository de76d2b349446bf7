import type { FastifyInstance } from 'fastify';

/** Gift cards: each an account with its movements. */
export function giftCardRoutes(_app: FastifyInstance) {}
