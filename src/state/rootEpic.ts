import { EPIC_ORDER, type EpicName } from './epicOrder';
import type { Epic } from './epics/runner';

// Every epic, given its services, under the name of its factory. The order that counts is that of EPIC_ORDER.
const epics: Partial<Record<EpicName, Epic>> = {};

export const rootEpics: readonly Epic[] = EPIC_ORDER.flatMap(name => epics[name] ?? []);
