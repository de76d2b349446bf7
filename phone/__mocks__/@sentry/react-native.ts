import type * as Sentry from '@sentry/react-native';

const heardByNobody = () => {};

export const init = heardByNobody;
export const setTags = heardByNobody;
export const setContext = heardByNobody;
export const setUser = heardByNobody;
export const addBreadcrumb = heardByNobody;
export const captureMessage = heardByNobody;

export const captureException: typeof Sentry.captureException = (error, hint) => {
  console.error('reported', error, hint);
  return '';
};
