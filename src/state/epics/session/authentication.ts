export * from './gatewayLogin';
export * from './hostedLogin';
