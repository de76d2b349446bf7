import type { Day } from '#/foundation/age';
import { trueNow } from '#/foundation/phoneClock';
import { dismissKeyboard } from '#/platform/keyboard';
import { DatePicker } from '../fields/DatePicker';
import { FieldError } from './FieldError';

/** Most customers find their year near it. */
const USUAL_AGE = 30;

type Props = {
  label?: string;
  value: Day | null;
  onEdit: (birthdate: Day) => void;
  error?: string | false;
  /** The birthday of the youngest who may choose theirs. Without it today. */
  latest?: Day;
  testID?: string;
};

export const BirthdayField = ({ label = 'Birthday', value, onEdit, error, latest, testID }: Props) => (
  <>
    <DatePicker
      label={label}
      defaultValue={value}
      maxDate={latest ?? trueNow().format('YYYY-MM-DD')}
      firstShown={trueNow().plus(-USUAL_AGE, 'year').format('YYYY-01-01')}
      onPress={dismissKeyboard}
      onValueChange={onEdit}
      hasError={!!error}
      iconSource={error ? 'alert' : 'down'}
      testID={testID}
    />
    <FieldError text={error} />
  </>
);
