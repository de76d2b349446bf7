import type { FeatureSamples } from '#/gallery/samples';

export const giftCardSamples: FeatureSamples = { title: 'Gift cards', samples: [], opens: [] };
