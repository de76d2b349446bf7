/*
 * Joins the samples of the separate features into one list.
 */
import type { FeatureSamples } from '#/gallery/samples';
import { accountSamples } from './account';
import { ageOfferSamples } from './ageOffers';
import { fuelSamples } from './fuel';
import { giftCardSamples } from './giftCards';
import { messageSamples } from './messages';
import { offerSheetSamples } from './offerSheets';
import { rewardsSamples } from './rewards';

/**
 * A feature's samples join the gallery through this array; importing them alone isn't enough.
 */
export const featureSamples: readonly FeatureSamples[] = [
  rewardsSamples,
  offerSheetSamples,
  giftCardSamples,
  accountSamples,
  fuelSamples,
  ageOfferSamples,
  messageSamples,
];
