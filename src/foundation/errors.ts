export * from './errorDefinitions';
export * from './errorValidation';
