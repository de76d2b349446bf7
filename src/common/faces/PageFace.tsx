import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { PanelButton } from '../buttons/PanelButton';
import type { IconName } from '../pictures/Icon';
import { IconDisc } from '../pictures/IconDisc';

type Props = {
  picture: IconName;
  title: string;
  /** One sentence: what it means, and what to do. */
  text?: ReactNode;
  /** The way on. */
  button?: { text: string; onPress: () => void; testID?: string };
  /** The title is the heading of the whole page: no header above it names that. */
  namesPage?: boolean;
};

/** What a page or a list says when it has nothing to show: nothing there, it failed, or the first time. */
export const PageFace = ({ picture, title, text, button, namesPage = false }: Props) => (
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
  </View>
);

const styles = StyleSheet.create({
  face: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  title: { ...textStyles.title, marginTop: 20, textAlign: 'center' },
  text: { ...textStyles.body, marginTop: 8, textAlign: 'center' },
  button: { minWidth: 200, marginTop: 24 },
});
