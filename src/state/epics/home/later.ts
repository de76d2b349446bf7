import type { EpicTable } from '#/state/epics/epicOrder';
import { showSurvey, trackSurveyViewed } from '#/state/services/app/survey';
import { keepHomeEpic } from './keptHome';
import { createTrackSurveyEpic } from './survey';

/** What Home needs once it stands. */
export const homeLaterEpics = {
  keepHomeEpic,
  createTrackSurveyEpic: createTrackSurveyEpic(trackSurveyViewed, showSurvey),
} satisfies EpicTable;
