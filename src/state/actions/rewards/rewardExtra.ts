/*
 * Turns the extras in a gateway answer into the form the app shows. `parseRewardsExtras` drops
 * empty entries and hands the others to `parseRewardExtra`, which evens out letter case, fills
 * gaps with defaults and settles the state of a punch card. Texts and links pass through as they
 * came, so they can still be missing or null.
 */
import { colors } from '#/foundation/colors';
import { checkIfNumber } from '#/foundation/commonUtils/values';
import { RewardExtraDisclaimerType, RewardExtraPunchcardState, RewardExtrasType } from '#/foundation/constants';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';
import type { OfferId } from './rewardOffer';

/** What the app holds just as it was sent. */
type ExtraFacts = {
  campaignId: OfferId;
  name: string;
  header: string;
  subheader: string;
  description: string;
  iconUrl: string;
  imageUrl: string;
  /** Where the extra can be used in the app. */
  catalogDeeplink: string;
  deeplinkType: string;
  extrasOverlayDescription: string;
  extrasDisplayName: string;
};

export type GatewayRewardExtra = Sent<
  ExtraFacts & {
    extrasType: string;
    extrasCategory: string;
    punchcardState: string;
    totalCount: number;
    currentCount: number;
    endDate: string;
    optinRequired: boolean;
    optedIn: boolean;
    includedLocation: string;
    disclaimerType: string;
    fulfillmentChannel: readonly string[];
  }
>;

/** A saving, more points or a punch card: shown beside the offers, and never redeemed like one. */
export type RewardExtra = Sent<ExtraFacts> & {
  readonly extrasType?: string;
  readonly extrasCategory?: string;
  readonly isPunchedCard: boolean;
  readonly punchcardState: RewardExtraPunchcardState;
  readonly punchCardComplete: boolean;
  readonly totalPunchesCount: number;
  readonly currentPunchesCount: number;
  readonly endDate?: string | null;
  readonly optinRequired: boolean;
  readonly optedIn: boolean;
  readonly includedLocation: string;
  readonly disclaimerType: RewardExtraDisclaimerType;
  readonly redemptionChannels: readonly string[];
  /** The ends of its gradient. */
  readonly backgroundColor: readonly [string, string];
};

const { LIVE, COMPLETED, UNKNOWN } = RewardExtraPunchcardState;
const { FUEL, NO_DISCLAIMER } = RewardExtraDisclaimerType;

const BLUE = [colors.indigoDye, colors.darkCyanBlue] as const;
const GOLD = [colors.darkGoldenrod, colors.sunglow] as const;

/**
 * A count that is missing or no number becomes 0, so both punch counts can be used as numbers
 * without a check.
 */
const parseCount = (count: unknown) => (checkIfNumber(count) ? count : 0);

/**
 * The three fields taken out here come back under other names and would otherwise also slip
 * through with `...sent`. That spread has to stay first in the result, or the raw values would
 * overwrite the ones worked out below it.
 */
function parseRewardExtra({
  totalCount,
  currentCount,
  fulfillmentChannel,
  ...sent
}: GatewayRewardExtra): Parsed<RewardExtra, GatewayRewardExtra> {
  const extrasType = sent.extrasType?.toLowerCase();
  const isPunchedCard = extrasType === RewardExtrasType.PUNCHCARD;
  // A state counts on a punch card only: a saving sent as 'completed' ends up as `UNKNOWN`, and so
  // does a card whose state is neither live nor completed.
  const state = isPunchedCard ? sent.punchcardState?.toLowerCase() : UNKNOWN;
  // A completed card shows as full and without an end date, whatever was sent: with 5 of 8 punches
  // and 'COMPLETED' it reads 8 of 8, and `endDate` is null.
  const punchCardComplete = state === COMPLETED;
  return {
    ...sent,
    extrasType,
    extrasCategory: sent.extrasCategory?.toLowerCase(),
    isPunchedCard,
    punchcardState: [LIVE, COMPLETED].find(known => known === state) ?? UNKNOWN,
    punchCardComplete,
    totalPunchesCount: parseCount(totalCount),
    currentPunchesCount: parseCount(punchCardComplete ? totalCount : currentCount),
    endDate: punchCardComplete ? null : sent.endDate,
    optinRequired: sent.optinRequired ?? false,
    optedIn: sent.optedIn ?? false,
    includedLocation: sent.includedLocation ?? '',
    disclaimerType: sent.disclaimerType?.toLowerCase() === FUEL ? FUEL : NO_DISCLAIMER,
    redemptionChannels: fulfillmentChannel ?? [],
    backgroundColor: extrasType === RewardExtrasType.SAVING ? BLUE : GOLD,
  };
}

export const parseRewardsExtras = (sent?: readonly (GatewayRewardExtra | null)[] | null): RewardExtra[] =>
  entriesOf(sent).map(parseRewardExtra);
