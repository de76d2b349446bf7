import { type EpicTable, inOrder } from './epicOrder';
import { featureEpics } from './featureEpics';
import { firstEpics } from './firstEpics';
import type { Epic } from './runner';

/** Every epic, given its services, for tests and measurements. The app starts them in two parts: see `appStore.ts`. */
export const epics: EpicTable = { ...firstEpics, ...featureEpics };

export const rootEpics: readonly Epic[] = inOrder(epics).flatMap(epic => epic ?? []);
