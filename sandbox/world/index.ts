// One small consistent world: what one request changes, the next one shows. Every browser has its own.

/** A part of the world lives in a module of its own and joins with one line. */
export const createWorld = () => ({
  isOnline: true,
});

export type World = ReturnType<typeof createWorld>;
