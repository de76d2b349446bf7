export const createForecourts = () => ({});
