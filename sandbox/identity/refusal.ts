/*
 * Defines the provider's errors and turns them into JSON answers with error and error_description.
 * Code elsewhere just throws a ProviderError, and the handler set here picks the status and the
 * body.
 */
import type { FastifyInstance } from 'fastify';
import type { Refusal } from '../world/accounts';

/** A request that the provider turns down, in the form that its clients read. */
export class ProviderError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    description: string,
  ) {
    super(description);
  }
}

/**
 * The refusal 'user is blocked' gets the code 'unauthorized' and stays readable as the
 * description.
 */
export const refusedAccount = (refusal: Refusal) =>
  new ProviderError(403, refusal === 'access_denied' ? refusal : 'unauthorized', refusal);

const isBadRequest = (error: unknown): error is Error =>
  error instanceof Error && 'statusCode' in error && error.statusCode === 400;

export function answerProviderErrors(app: FastifyInstance) {
  app.setErrorHandler((error, _, reply) => {
    if (error instanceof ProviderError) {
      return reply.code(error.status).send({ error: error.code, error_description: error.message });
    }
    // Other failures go on, so they don't pass for a client's mistake.
    if (!isBadRequest(error)) throw error;
    return reply.code(400).send({ error: 'invalid_request', error_description: error.message });
  });
}
