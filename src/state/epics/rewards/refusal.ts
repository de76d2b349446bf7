import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { isConnectionLost } from '#/state/services/api/lostAnswers';

const { STATUS_CODE_401, STATUS_CODE_SE403 } = ErrorMapping;

/** A server that broke down may have done as asked before. */
export const isUndecided = (record: ApiError) => isConnectionLost(record) || /^SE5/.test(record.error ?? '');

/** The gateway won't take it, now or later. A session that has ended says nothing of what was asked, nor do the app's own codes. */
export const isRefusal = (record: ApiError) => {
  const { error = '' } = record;
  const isOfSession = error === STATUS_CODE_401 || error === STATUS_CODE_SE403;
  return /^(?!ME)[A-Z]+\d+$/.test(error) && !isOfSession && !isUndecided(record);
};
