import { dialogSamples, sheetSamples } from './dialogSamples';
import { featureSamples } from './features';
import type { OpenSample } from './samples';

/** Every dialog and sheet of the app. */
export const opens: readonly OpenSample[] = [
  ...dialogSamples,
  ...sheetSamples,
  ...featureSamples.flatMap(feature => feature.opens),
];
