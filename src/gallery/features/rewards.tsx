import type { FeatureSamples } from '#/gallery/samples';

export const rewardsSamples: FeatureSamples = { title: 'Rewards', samples: [], opens: [] };
