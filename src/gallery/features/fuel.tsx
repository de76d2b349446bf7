import type { FeatureSamples } from '#/gallery/samples';

export const fuelSamples: FeatureSamples = { title: 'Fuel', samples: [], opens: [] };
