/*
 * Shows a whole form twice, at rest and while loading. FormSample hands stored values and a
 * checking function to useForm, then spreads what the form returns for each field into the inputs.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import type { FeatureSamples } from '#/gallery/samples';

/**
 * The email ends at the @ on purpose: the check wants a character on both sides, so the form opens
 * with one wrong field.
 */
const stored = { firstName: 'Ann', email: 'ann@', phone: '(785) 555-0100' };

function FormSample({ isLoading = false }) {
  // Each check gives a message when wrong and false when fine; a name of spaces alone trims to
  // nothing and counts as missing.
  const form = useForm(stored, ({ firstName, email }) => ({
    firstName: !firstName.trim() && 'Enter your first name.',
    email: !/.@./.test(email) && 'Enter a valid email address.',
  }));
  return (
    <View style={styles.form}>
      <FormPage
        isLoading={isLoading}
        main={{ text: 'Save', onPress: form.showAll }}
        whyOff={form.wrong || (!form.hasChanged && 'Nothing has changed yet.')}
      >
        <FormField kind="firstName" label="First Name" {...form.field('firstName')} />
        <FormField kind="email" label="Email" {...form.field('email')} />
        <FormField kind="phone" label="Phone" isLast {...form.field('phone')} />
      </FormPage>
    </View>
  );
}

export const accountSamples: FeatureSamples = {
  title: 'Account',
  samples: [
    { name: 'A form', draw: () => <FormSample /> },
    { name: 'A form on its way to the server', draw: () => <FormSample isLoading /> },
  ],
  opens: [],
};

const styles = StyleSheet.create({ form: { height: 380 } });
