import { catchError, mergeMap, of, switchMap } from 'rxjs';
import { loadCustomerHomeAction, TRACK_SURVEY, trackSurveySuccessAction } from '#/state/actions/home/customerHome';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import { watchPlace } from '#/state/epics/visit';
import type { showSurvey, trackSurveyViewed } from '#/state/services/app/survey';

/** The server hears first that the customer sees the form: else it would ask for the same one again. */
export const createTrackSurveyEpic =
  (trackViewed: typeof trackSurveyViewed, show: typeof showSurvey): Epic =>
  (on, getState) =>
    on(TRACK_SURVEY).pipe(
      switchMap(({ surveyFormId, altCustomerId }) => {
        const isStillThere = watchPlace(getState);
        return trackViewed(surveyFormId).pipe(
          mergeMap(() => {
            // Whoever has gone on is asked at their next return.
            if (!isStillThere()) return [];
            show(surveyFormId, altCustomerId).catch(error => reportFailure(error, 'showSurvey()'));
            return [trackSurveySuccessAction(), loadCustomerHomeAction()];
          }),
          catchError(error => {
            reportFailure(error, 'createTrackSurveyEpic()');
            return of(loadCustomerHomeAction());
          }),
        );
      }),
    );
