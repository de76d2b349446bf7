import type { FastifyInstance } from 'fastify';

type ErrorTexts = {
  title?: string;
  description?: string;
  messageDescription?: string;
  additionalMessage?: string;
  displayType?: 'Custom Dialog' | 'Banner' | 'Takeover' | 'Ignore';
};

const TEXT = 'We’re sorry. Please try again.';

/** The body of every failed answer of the chain's services. The app opens a dialog for "Custom Dialog" alone. */
export const errorBody = (error: string, texts: ErrorTexts = {}) => ({
  error,
  title: 'Something Went Wrong',
  description: TEXT,
  messageDescription: texts.description ?? TEXT,
  displayType: 'Custom Dialog',
  ...texts,
});

/** A request that a service turns down: throw it from any handler. Business errors are 400 or 409. */
export class ServiceError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    readonly texts?: ErrorTexts,
  ) {
    super(texts?.description ?? code);
  }
}

/** Of what can't be done as things stand: the customer reads why. */
export const refuse = (code: string, description: string, title?: string) =>
  new ServiceError(409, code, { description, ...(title && { title }) });

const statusOf = (error: unknown) =>
  error instanceof Error && 'statusCode' in error && typeof error.statusCode === 'number' ? error.statusCode : 500;

export function answerErrors(app: FastifyInstance) {
  app.setErrorHandler((error, request, reply) => {
    if (error instanceof ServiceError) return reply.code(error.status).send(errorBody(error.code, error.texts));

    const status = statusOf(error);
    // What the sandbox itself did wrong is for whoever runs it.
    if (status >= 500) console.error(`${request.method} ${request.url}`, error);
    const description = error instanceof Error ? error.message : TEXT;
    return reply.code(status).send(errorBody(`SE${status}`, { description }));
  });
  app.setNotFoundHandler((request, reply) =>
    reply.code(404).send(errorBody('SE404', { description: `There is no ${request.method} ${request.url}` })),
  );
}
