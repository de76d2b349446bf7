import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { footerShadow, scaledSize } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useNews } from '#/platform/secondTap';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { PanelButton } from '../buttons/PanelButton';

type Action = { text: string; onPress: () => void; testID?: string };

type Props = {
  /** Red, unless somebody's brand asks for a colour of its own. */
  main: Action & { color?: string; waitMs?: number };
  /** Why the main button is off. It is on without a reason. */
  whyOff?: string | false;
  /** Stands left of the main button. */
  other?: Action;
  /** One under the other, the main button first: their labels are too long for a row. */
  isStacked?: boolean;
  /** A control of another kind in that place. */
  beside?: ReactNode;
  /** What is said or summed up above the buttons. */
  children?: ReactNode;
  /** Points at the main button. */
  bubble?: ReactNode;
};

/** The way on from a page, clear of the line that an iPhone has at its lower edge. */
export function PageFooter({ main, whyOff, other, isStacked, beside, children, bubble }: Props) {
  useNews(!whyOff && main.text);
  return (
    <SafeAreaView style={styles.footer} edges={{ bottom: 'maximum' }}>
      {children}
      {whyOff ? (
        <Text style={styles.reason} aria-live="polite">
          {whyOff}
        </Text>
      ) : null}
      {bubble}
      <View style={isStacked ? styles.stack : styles.row}>
        {other && (
          <OutlinedButton
            style={!isStacked && styles.button}
            contentStyle={styles.label}
            onPress={other.onPress}
            testID={other.testID}
          >
            {other.text}
          </OutlinedButton>
        )}
        {beside}
        <PanelButton
          style={!isStacked && styles.button}
          containerStyle={styles.content}
          contentStyle={styles.label}
          onPress={main.onPress}
          waitMs={main.waitMs}
          disabled={!!whyOff}
          testID={main.testID}
          color={main.color}
          pressedColor={main.color}
        >
          {main.text}
        </PanelButton>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  footer: { ...footerShadow, gap, paddingVertical: 12, paddingHorizontal: sideMargin, backgroundColor: colors.white },
  reason: { ...textStyles.small, textAlign: 'center' },
  row: { flexDirection: 'row', gap },
  stack: { flexDirection: 'column-reverse', gap },
  button: { flex: 1 },
  // Two long labels stay on one line each on small phones too.
  content: { marginHorizontal: 6 },
  label: { fontSize: scaledSize(textStyles.heading.fontSize) },
});
