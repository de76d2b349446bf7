import { fixColor, isDaypartFeatureEnabled, type PreferenceList } from '#/foundation/commonUtils';
import { readDate } from '#/foundation/dates';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf, type Sent } from '#/foundation/sent';

export const MenuBadgeType = {
  DAYPART_BADGE: 'DaypartBadge',
  BANNER_BADGE: 'BannerBadge',
  /** A partner's picture in place of a text. */
  COBRANDED_BADGE: 'CobrandedBadge',
  PRIMARY_BADGE: 'PrimaryBadge',
  UNSPECIFIED: 'UNSPECIFIED',
} as const;
export type MenuBadgeType = (typeof MenuBadgeType)[keyof typeof MenuBadgeType];

export type SentBadge = Sent<{
  badgeText: string;
  type: string;
  backgroundColor: string;
  foregroundColor: string;
  /** When the badge may be shown at all. */
  beginDisplayDate: string;
  endDisplayDate: string;
  /** When the item can be ordered, such as "6:00 AM". */
  daypartStarttime: string;
  daypartEndtime: string;
  imageUrl: string;
}>;

const TYPES: readonly MenuBadgeType[] = Object.values(MenuBadgeType);

const toColor = (sent: SentBadge['backgroundColor']) => (sent ? fixColor(sent) : undefined);

/** A date that nobody can read sets no limit. */
function toMoment(sent: SentBadge['beginDisplayDate']) {
  const date = readDate(sent || null);
  return sent && date.isValid ? date.ms : undefined;
}

const toBadge = (sent: SentBadge) => ({
  displayName: sent.badgeText ?? '',
  type: TYPES.find(type => type === sent.type) ?? MenuBadgeType.UNSPECIFIED,
  badgeViewBackgroundColor: toColor(sent.backgroundColor),
  badgeDisplayNameColor: toColor(sent.foregroundColor),
  displayBadgeStartTime: toMoment(sent.beginDisplayDate),
  displayBadgeEndTime: toMoment(sent.endDisplayDate),
  daypartBadgeStartTime: sent.daypartStarttime || undefined,
  daypartBadgeEndTime: sent.daypartEndtime || undefined,
  imageUrl: sent.imageUrl || undefined,
});

export type MenuBadge = Readonly<ReturnType<typeof toBadge>>;
type Badges = readonly MenuBadge[] | null | undefined;

export const parseBadge = (sent: readonly (SentBadge | null)[] | null | undefined): MenuBadge[] =>
  entriesOf(sent).map(toBadge);

function isShownNow({ displayBadgeStartTime: start, displayBadgeEndTime: end }: MenuBadge) {
  if (start === undefined || end === undefined) return true;
  const now = trueNow().ms;
  return start < now && now < end;
}

/** The first badge of the kind, while it may be shown; one behind it never takes its place. */
export function getBadge(badges: Badges, type: MenuBadgeType): MenuBadge | undefined {
  const badge = badges?.find(one => one.type === type);
  return badge && isShownNow(badge) ? badge : undefined;
}

export const isDayPartBadgeEnabled = (preferences: PreferenceList, badge: MenuBadge): boolean =>
  isDaypartFeatureEnabled(preferences) && Boolean(badge.daypartBadgeStartTime || badge.daypartBadgeEndTime);

/** A tile has one corner for both badges. The hours of an item come first. */
export function getPrimaryOrDayPartBadge(badges: Badges, preferences: PreferenceList): MenuBadge | undefined {
  const daypart = getBadge(badges, MenuBadgeType.DAYPART_BADGE);
  return daypart && isDayPartBadgeEnabled(preferences, daypart)
    ? daypart
    : getBadge(badges, MenuBadgeType.PRIMARY_BADGE);
}
