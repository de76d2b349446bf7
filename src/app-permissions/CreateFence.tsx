import { useState } from 'react';
import { PanelButton } from '#/common/buttons/PanelButton';
import { TextButtonWithSwitch } from '#/common/buttons/TextButtonWithSwitch';
import { FormField } from '#/common/forms/FormField';
import { showAlert } from '#/platform/alert';
import { GeofenceManager } from '#/state/services/messages/geofenceManager';
import { tell } from './DeveloperPage';

const fields = [
  ['storeId', 'Store ID'],
  ['name', 'Name (optional)'],
  ['lat', 'Latitude'],
  ['lon', 'Longitude'],
  ['radius', 'Radius (m)'],
] as const;

/** Some keyboards offer a comma alone. */
const toNumber = (text: string) => Number(text.trim().replace(',', '.'));

/** Sets a fence anywhere. It goes when the phone comes in, as every fence does. */
export function CreateFence({ onCreated }: { onCreated: () => void }) {
  const [form, setForm] = useState({ storeId: '', name: '', lat: '', lon: '', radius: '150' });
  const [removeOnEntry, setRemoveOnEntry] = useState(false);

  async function create() {
    const { storeId: id, name } = form;
    const [latitude, longitude, radiusMeters] = [toNumber(form.lat), toNumber(form.lon), toNumber(form.radius)];
    if (!id || ![latitude, longitude, radiusMeters].every(Number.isFinite) || radiusMeters <= 0) {
      return showAlert('Invalid Input', 'Please enter valid id, latitude, longitude, and positive radius.');
    }
    const add = () => GeofenceManager.addCustomFence({ id, name, latitude, longitude, radiusMeters, removeOnEntry });
    const isCreated = await tell(add, {
      title: 'Geofences',
      success: `Custom fence created: custom-${id}${removeOnEntry ? ' (will delete itself on first entry)' : ''}`,
      failure: why => why || 'Failed to create custom geofence.',
    });
    if (isCreated) onCreated();
  }

  return (
    <>
      {fields.map(([field, label]) => (
        <FormField
          key={field}
          label={label}
          value={form[field]}
          onEdit={text => setForm(before => ({ ...before, [field]: text }))}
          autoCapitalize="none"
          autoCorrect={false}
          testID={`fence_${field}`}
        />
      ))}
      <TextButtonWithSwitch
        value={removeOnEntry}
        onValueChange={setRemoveOnEntry}
        onPress={() => setRemoveOnEntry(!removeOnEntry)}
      >
        Remove on entry
      </TextButtonWithSwitch>
      <PanelButton onPress={create} testID="create_fence_bttn">
        Create / Replace Active Fence
      </PanelButton>
    </>
  );
}
