import { PlainLocalStorage } from '#/foundation/constants';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';

/** How often one phone is told what the drive-through lane is. */
const GORVANE_MAX_LIFETIME_VIEWS = 3;

const readViews = async () => (await getPlainItem<number>(PlainLocalStorage.GORVANE_INTRO_COUNT)) ?? 0;

export const isGorvaneIntroLeft = () =>
  readViews().then(
    views => views < GORVANE_MAX_LIFETIME_VIEWS,
    () => false,
  );

export async function countGorvaneIntro() {
  await setPlainItem(PlainLocalStorage.GORVANE_INTRO_COUNT, (await readViews()) + 1);
}
