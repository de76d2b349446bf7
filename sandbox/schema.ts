type Kind = 'string' | 'integer' | 'boolean' | 'object' | 'array';

const describe = (fields: Record<string, Kind>) =>
  Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, { type }]));

/** The fields that a body must have and those that it may have; others pass unread. */
export const bodyWith = (required: Record<string, Kind>, optional: Record<string, Kind> = {}) => ({
  body: { type: 'object', required: Object.keys(required), properties: describe({ ...required, ...optional }) },
});
