import type { FeatureSamples } from '#/gallery/samples';

export const messageSamples: FeatureSamples = { title: 'Messages and permissions', samples: [], opens: [] };
