import { now } from '#/foundation/dates';
import { dismissKeyboard } from '#/platform/keyboard';
import { DatePicker } from '../fields/DatePicker';
import { FieldError } from './FieldError';

/** Most customers find their year near it. */
const USUAL_AGE = 30;

type Props = {
  label?: string;
  value: Date | null;
  onEdit: (birthdate: Date) => void;
  error?: string | false;
  /** The birthday of the youngest who may choose theirs: "2013-05-02". Without it today. */
  latest?: string;
  testID?: string;
};

export const BirthdayField = ({ label = 'Birthday', value, onEdit, error, latest, testID }: Props) => (
  <>
    <DatePicker
      label={label}
      defaultValue={value}
      maxDate={latest ?? now().format('YYYY-MM-DD')}
      firstShown={new Date(now().plus(-USUAL_AGE, 'year').startOf('year').ms)}
      onPress={dismissKeyboard}
      onValueChange={onEdit}
      hasError={!!error}
      iconSource={error ? 'alert' : 'down'}
      testID={testID}
    />
    <FieldError text={error} />
  </>
);
