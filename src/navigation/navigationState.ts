import type { Middleware } from 'redux';

export const navigationMiddleware: Middleware = () => next => action => next(action);
