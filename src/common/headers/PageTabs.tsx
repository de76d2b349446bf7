/*
 * Draws a row of equally wide tabs and reports the index of the pressed one. It keeps no state:
 * the caller holds the shown page and hands it back as `active`, and until then the underline
 * stays where it was. A label is also its tab's key and the source of its test ID, so two tabs
 * must not share one.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { topTabConfig } from './navigatorConfig';

type Props = {
  /**
   * A missing count and a count of 0 both leave the label bare, while 3 puts "(3)" after it.
   */
  tabs: readonly { label: string /** What follows the label. */; count?: number }[];
  active: number;
  onPress: (index: number) => void;
};

/**
 * Taken from the navigator's tabs, so that both kinds of tab keep the same typeface and size.
 */
const { labelStyle } = topTabConfig.tabBarOptions;

/** Names the pages of a screen, the shown one underlined. */
export const PageTabs = ({ tabs, active, onPress }: Props) => (
  <View style={styles.bar} accessibilityRole="tablist">
    {tabs.map(({ label, count = 0 }, index) => {
      const isActive = index === active;
      return (
        <Pressable
          key={label}
          style={styles.tab}
          accessibilityRole="tab"
          aria-selected={isActive}
          onPress={() => onPress(index)}
          testID={getTestID(label)}
        >
          <Text style={[labelStyle, styles.label, isActive && styles.active]}>
            {count > 0 ? `${label} (${count})` : label}
          </Text>
          {isActive && <View style={styles.line} />}
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  tab: { flex: 1, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  // With a count it takes two lines on small phones.
  label: { textAlign: 'center' },
  active: { ...font(Weights.Bold), color: colors.red },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2, backgroundColor: colors.red },
});
