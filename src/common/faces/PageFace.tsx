import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { PanelButton } from '../buttons/PanelButton';
import type { IconName } from '../pictures/Icon';
import { IconDisc } from '../pictures/IconDisc';

type Way = { text: string; onPress: () => void; testID?: string };

type Props = {
  picture: IconName;
  title: string;
  /** One sentence: what it means, and what to do. */
  text?: ReactNode;
  /** The way on. */
  button?: Way;
  /** For whom that doesn't help. */
  other?: Way;
  /** The title is the heading of the whole page: no header above it names that. */
  namesPage?: boolean;
};

/** What a page or a list says when it has nothing to show: nothing there, it failed, or the first time. */
export const PageFace = ({ picture, title, text, button, other, namesPage = false }: Props) => (
  <View style={styles.face}>
    <IconDisc name={picture} />
    <Text style={styles.title} accessibilityRole="header" aria-level={namesPage ? 1 : 2}>
      {title}
    </Text>
    {text ? <Text style={styles.text}>{text}</Text> : null}
    {button && (
      <PanelButton style={styles.button} onPress={button.onPress} testID={button.testID}>
        {button.text}
      </PanelButton>
    )}
    {other && (
      <OutlinedButton style={styles.other} onPress={other.onPress} testID={other.testID}>
        {other.text}
      </OutlinedButton>
    )}
  </View>
);

const styles = StyleSheet.create({
  face: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  title: { ...textStyles.title, marginTop: 20, textAlign: 'center' },
  text: { ...textStyles.body, marginTop: 8, textAlign: 'center' },
  button: { minWidth: 200, marginTop: 24 },
  other: { minWidth: 200, marginTop: gap },
});
