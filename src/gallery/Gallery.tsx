/*
 * Draws tables of samples as one scrolling page: first the groups of widgets, then a button for
 * each dialog or sheet. The tables hold functions and actions, not finished elements, so a sample
 * is drawn when its group is. The page stands inside the modal and action sheet displays with the
 * same kind of index tables that name the dialogs, so the buttons need only dispatch to the store.
 * Features without samples are left out, which avoids bare titles.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useHardwareBack } from '#/app-entry-point/useHardwareBack';
import { ActionSheetModalDisplay } from '#/common/actionSheet/ActionSheetModalDisplay';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { ModalDisplay } from '#/common/modal/ModalDisplay';
import { colors } from '#/foundation/colors';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { ACTION_SHEET_MODAL_INDEX } from '#/navigation/actionSheetIndex';
import { MODAL_INDEX } from '#/navigation/modalIndex';
import { useAppDispatch } from '#/state/hooks';
import { buttonSamples } from './buttonSamples';
import { displaySamples } from './displaySamples';
import { featureSamples } from './features';
import { fieldSamples } from './fieldSamples';
import { historySamples } from './historySamples';
import { opens } from './opens';
import { phoneSamples } from './phoneSamples';
import type { SampleGroup } from './samples';

/** Every widget in its states. A new one joins with a line in the table of its group. */
const groups: readonly SampleGroup[] = [
  buttonSamples,
  fieldSamples,
  displaySamples,
  historySamples,
  phoneSamples,
  ...featureSamples.filter(({ samples }) => samples.length > 0),
];

/**
 * The name is the React key of a sample, so it must be unique within its group; the title is the
 * key of the group in the same way. draw is called as a plain function, not mounted as a
 * component, so a sample with state must return a component of its own. A hook called directly in
 * draw would count as one of Group's.
 */
const Group = ({ title, samples }: SampleGroup) => (
  <View style={styles.group}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {samples.map(({ name, draw }) => (
      <View key={name} style={styles.sample}>
        <Text style={styles.name}>{name}</Text>
        {draw()}
      </View>
    ))}
  </View>
);

/** What the app is made of, on one page: to look at, to test, and to see what there is before writing it again. */
export function Gallery() {
  // Given straight to forEach by the buttons below, so the actions of one entry reach the store in
  // the order of its list. One button can thus send several actions.
  const dispatch = useAppDispatch();
  useHardwareBack();
  return (
    <View style={styles.page}>
      <ModalDisplay dialogs={MODAL_INDEX}>
        <ActionSheetModalDisplay sheets={ACTION_SHEET_MODAL_INDEX}>
          <ScrollView contentContainerStyle={styles.content}>
            {groups.map(group => (
              <Group key={group.title} {...group} />
            ))}
            <View style={styles.group}>
              <Text style={styles.title} accessibilityRole="header">
                Dialogs and sheets
              </Text>
              {opens.map(({ name, open }) => (
                <OutlinedButton key={name} contentStyle={styles.open} onPress={() => open.forEach(dispatch)}>
                  {name}
                </OutlinedButton>
              ))}
            </View>
          </ScrollView>
        </ActionSheetModalDisplay>
      </ModalDisplay>
    </View>
  );
}

/**
 * Distances come from gap on the containers, so samples and groups need no margins and the last
 * one leaves no extra space.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.concrete },
  content: { padding: 16, gap: 24 },
  group: { gap: 12 },
  title: textStyles.title,
  sample: { gap: 10, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  open: { fontSize: textStyles.caption.fontSize },
  name: textStyles.small,
});
