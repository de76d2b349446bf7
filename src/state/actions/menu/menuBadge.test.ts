import { expect, it, vi } from 'vitest';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { getBadge, getPrimaryOrDayPartBadge, MenuBadgeType, parseBadge } from './menuBadge';

vi.mock('#/foundation/config', async importActual => ({
  ...(await importActual<typeof import('#/foundation/config')>()),
  DAYPART_ENABLED: true,
}));

const MINUTE = 60_000;
const at = (minutes: number) => new Date(Date.now() + minutes * MINUTE).toISOString();

it.each([
  ['#D51F2D', 'D51F2D'],
  ['#fff', 'fff'],
  ['red', 'red'],
  [undefined, ''],
])('has the colour %s when the menu says "%s"', (color, backgroundColor) => {
  const [badge] = parseBadge([{ backgroundColor, type: 'Unheard of' }]);
  expect(badge).toMatchObject({ type: MenuBadgeType.UNSPECIFIED, displayName: '' });
  expect(badge?.badgeViewBackgroundColor).toBe(color);
});

it.each([
  ['within its time', at(-1), at(1), true],
  ['after it', at(-2), at(-1), false],
  ['before it', at(1), at(2), false],
  ['without an end', at(1), undefined, true],
  ['with an end that nobody can read', at(1), 'soon', true],
])('is shown or not %s', (_, beginDisplayDate, endDisplayDate, isShown) => {
  const badges = parseBadge([
    { type: 'PrimaryBadge', beginDisplayDate, endDisplayDate },
    { type: 'PrimaryBadge', badgeText: 'The second never takes its place' },
  ]);
  expect(getBadge(badges, MenuBadgeType.PRIMARY_BADGE)).toBe(isShown ? badges[0] : undefined);
});

it('is shown at its time on a phone whose clock is an hour ahead', () => {
  const badges = parseBadge([{ type: 'PrimaryBadge', beginDisplayDate: at(-1), endDisplayDate: at(30) }]);
  const time = new Date();
  vi.useFakeTimers({ now: time.getTime() + 60 * MINUTE });
  comparePhoneClock(time.toUTCString());
  expect(getBadge(badges, MenuBadgeType.PRIMARY_BADGE)).toBe(badges[0]);
  vi.useRealTimers();
  comparePhoneClock(new Date().toUTCString());
});

it.each([
  ['with its hours, while the feature is on', 'TRUE', '6:00 AM', 'Until 10:30'],
  ['without hours', 'true', undefined, 'New'],
  ['with the feature off', 'false', '6:00 AM', 'New'],
])('of a time of day stands before the primary one %s', (_, description, daypartStarttime, shown) => {
  const preferences = [{ preferenceCategory: 'daypart.feature.enabled', description }];
  const badges = parseBadge([
    { type: 'PrimaryBadge', badgeText: 'New' },
    { type: 'DaypartBadge', badgeText: 'Until 10:30', daypartStarttime },
  ]);
  expect(getPrimaryOrDayPartBadge(badges, preferences)?.displayName).toBe(shown);
});
