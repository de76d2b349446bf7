/** "6AM - 10PM | RUVO #571", or what there is of it. */
export const headline = (hours: string, label: string) => [hours, label].filter(Boolean).join(' | ');

export const NO_ORDERS_NOW = 'You can’t order from this store right now.';
