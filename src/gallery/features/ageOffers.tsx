import type { FeatureSamples } from '#/gallery/samples';

export const ageOfferSamples: FeatureSamples = { title: 'Offers for adults', samples: [], opens: [] };
