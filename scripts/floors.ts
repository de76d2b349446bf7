import { dirname, join } from 'node:path/posix';

/**
 * Who lives where: a file imports from its own floor or from below, and features don't import each other. The longest
 * fitting path counts.
 */
const FLOORS: Record<string, number> = {
  'src/platform/': 0,

  'src/foundation/': 1,
  'src/images/': 1,
  'src/state/actions/': 1,
  'src/state/storeRef': 1,
  'src/state/hooks': 1,
  'src/router/': 1,

  'src/state/reducers/': 2,
  'src/state/services/': 2,
  'src/state/analytics/': 2,

  'src/state/epics/': 3,

  'src/common/': 4,

  'src/app-permissions/': 5,
  'src/checkout/': 5,
  'src/forced-upgrade/': 5,
  'src/fuel/': 5,
  'src/home/': 5,
  'src/in-app-delivery/': 5,
  'src/order/': 5,
  'src/pay/': 5,
  'src/profile/': 5,
  'src/registration/': 5,
  'src/rewards/': 5,
  'src/stores/': 5,
  'src/tobacco-loyalty/': 5,

  'src/App': 6,
  'src/appStore': 6,
  'src/app-entry-point/': 6,
  'src/gallery/': 6,
  'src/navigation/': 6,
  'src/offline/': 6,
  'src/setup/': 6,
};

const places = Object.keys(FLOORS).sort((left, right) => right.length - left.length);

function floorOf(path: string) {
  // A folder is named without its slash when its index is meant.
  const place = places.find(start => path.startsWith(start) || `${path}/` === start);
  return place === undefined ? undefined : FLOORS[place];
}

const IMPORTS = /\b(?:from|import\(?|require\()\s*['"]((?:\.|#\/)[^'"]*)['"]/g;

const FEATURES = 5;
const featureOf = (path: string) => (floorOf(path) === FEATURES ? path.split('/')[1] : undefined);

/** What is wrong with the imports of one file, each fault in a line. */
export function findFloorFaults(file: string, text: string): string[] {
  const floor = floorOf(file);
  if (floor === undefined) return [`${file} stands on no floor: enter its folder in scripts/floors.ts`];

  return Array.from(text.matchAll(IMPORTS)).flatMap(([, path = '']) => {
    const target = path.startsWith('#/') ? join('src', path.slice(2)) : join(dirname(file), path);
    const isUp = target.startsWith('src/') && (floorOf(target) ?? floor) > floor;
    if (isUp) return [`${file} (floor ${floor}) imports ${target} (floor ${floorOf(target)})`];
    const isApart = floor !== FEATURES || [undefined, featureOf(file)].includes(featureOf(target));
    return isApart ? [] : [`${file} imports ${target}: what two features show stands in src/common/`];
  });
}
