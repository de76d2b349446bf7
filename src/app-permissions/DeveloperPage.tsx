import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { colors } from '#/foundation/colors';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { showAlert } from '#/platform/alert';

type Words = { title: string; success: string; failure: (why: string) => string };

/** Tries something out and says how it went. */
export async function tell(act: () => Promise<unknown> | undefined, { title, success, failure }: Words) {
  try {
    await act();
    showAlert(title, success);
    return true;
  } catch (error) {
    showAlert(title, failure(error instanceof Error ? error.message : String(error)));
    return false;
  }
}

export type Tool = { text: string; press: () => void; isOn?: boolean; isWarning?: boolean };

export const Toolbar = ({ tools }: { tools: readonly Tool[] }) => (
  <View style={styles.tools}>
    {tools.map(({ text, press, isOn, isWarning }) => {
      const Button = isOn ? PanelButton : OutlinedButton;
      const color = isWarning ? colors.red : colors.black;
      return (
        <Button key={text} onPress={press} contentStyle={[styles.tool, { color: isOn ? colors.white : color }]}>
          {text}
        </Button>
      );
    })}
  </View>
);

export const DeveloperPage = ({ children }: { children: ReactNode }) => (
  <CustomKeyboardAwareScrollView contentContainerStyle={styles.page}>{children}</CustomKeyboardAwareScrollView>
);

const styles = StyleSheet.create({
  page: { gap, padding: sideMargin },
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: gap / 2 },
  tool: { ...textStyles.caption, minWidth: 48 },
});
