// The words that all events share.
export * from './eventTags';
export * from './labels';
export * from './screenNames';
