import type { Drawing, Ground } from '../../pictures/table';

/** Names a picture for the sandbox to draw. */
export const pictureOf = (ground: Ground, drawing: Drawing) => `dishes/${[ground, drawing].flat().join('.')}`;

/** "Extra Jalapeños" are known as "extra-jalapenos". */
export const toId = (name: string) =>
  name
    .normalize('NFD')
    .replace(/\p{M}|['’]/gu, '')
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
