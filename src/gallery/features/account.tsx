import type { FeatureSamples } from '#/gallery/samples';

export const accountSamples: FeatureSamples = { title: 'Account', samples: [], opens: [] };
