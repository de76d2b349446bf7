import { ListPicker } from '../fields/ListPicker';

const genders = [
  { label: 'Female', value: 'FEMALE' },
  { label: 'Male', value: 'MALE' },
  { label: 'Not listed', value: 'NOT_LISTED' },
  { label: 'Prefer not to answer', value: 'PREFER_NOT_TO_ANSWER' },
];

type Props = { value: string; onEdit: (gender: string) => void; testID: string };

export const GenderField = ({ value, onEdit, testID }: Props) => (
  <ListPicker
    label="Gender (Optional)"
    items={genders}
    defaultValue={value || undefined}
    hasDoneBar
    onValueChange={gender => onEdit(gender ?? '')}
    testID={testID}
  />
);
