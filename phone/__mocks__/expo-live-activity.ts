export const startActivity = () => 'an-activity';
export const updateActivity = () => {};
export const stopActivity = () => {};
export const addActivityTokenListener = () => ({ remove: () => {} });
