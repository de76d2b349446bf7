import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { pillRadius, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import { Icon, type IconName } from './Icon';
import { PanelButton } from './PanelButton';

type Props = {
  picture: IconName;
  title: string;
  /** One sentence: what it means, and what to do. */
  text?: ReactNode;
  /** The way on. */
  button?: { text: string; onPress: () => void; testID?: string };
};

/** What a page or a list says when it has nothing to show: nothing there, it failed, or the first time. */
export const PageFace = ({ picture, title, text, button }: Props) => (
  <View style={styles.face}>
    <View style={styles.picture}>
      <Icon name={picture} size={32} color={colors.red} />
    </View>
    <Text style={styles.title} accessibilityRole="header">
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

const PICTURE = 72;

const styles = StyleSheet.create({
  face: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  picture: {
    width: PICTURE,
    height: PICTURE,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.faintPink,
  },
  title: { ...textStyles.title, marginTop: 20, textAlign: 'center' },
  text: { ...textStyles.body, marginTop: 8, textAlign: 'center' },
  button: { minWidth: 200, marginTop: 24 },
});
