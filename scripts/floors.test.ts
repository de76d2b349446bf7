import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { findFloorFaults } from './floors';

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map(path => `src/${path.replaceAll('\\', '/')}`)
  // A test may hand a part the whole store.
  .filter(path => /\.tsx?$/.test(path) && !/\.(test|testing)\.tsx?$/.test(path));

it('finds no import that reaches up or into another feature', () => {
  expect(sources.flatMap(file => findFloorFaults(file, readFileSync(file, 'utf8')))).toEqual([]);
});

it.each([
  ['a widget', "import { BagScreen } from '../order/BagScreen';", 'src/common/Button.tsx', 1],
  ['a type', "import type { Bag } from '../../order/bag';", 'src/state/reducers/bag.ts', 1],
  [
    'a list over several lines',
    "import {\n  one,\n  two,\n} from '../state/epics/runner';",
    'src/foundation/one.ts',
    1,
  ],
  ['an export', "export * from '../common/Button';", 'src/foundation/one.ts', 1],
  ['a late load', "const load = () => import('../common/Button');", 'src/foundation/one.ts', 1],
  ['a screen that loads on its first visit', "get: () => require('../App')", 'src/home/routes.ts', 1],
  ['a folder by its index', "import { navigate } from '../navigation';", 'src/home/Home.tsx', 1],
  ['an unknown folder', '', 'src/misc/one.ts', 1],
  ['the router below the screens', "import { back } from '../router/actions';", 'src/home/Home.tsx', 0],
  ['another feature', "import { Row } from '#/order/Row';", 'src/home/Home.tsx', 1],
  ['a neighbour', "import { Row } from './Row';", 'src/home/Home.tsx', 0],
  ['the whole state from below', "import { storesReducer } from './reducers/stores';", 'src/state/storeRef.ts', 1],
])('judges %s', (_, text, file, faults) => {
  expect(findFloorFaults(file, text)).toHaveLength(faults);
});
