import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../common/Icon';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';

type Props = {
  icon: IconName;
  title: string;
  text?: string;
  /** The way on. */
  children?: ReactNode;
};

/** What is said where there are no stores to show. */
export const StoresMessage = ({ icon, title, text, children }: Props) => (
  <View style={styles.message}>
    <View style={styles.icon}>
      <Icon name={icon} size={30} color={colors.red} />
    </View>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    {text && <Text style={styles.text}>{text}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  message: { alignItems: 'center', paddingVertical: 32, paddingHorizontal: 32 },
  icon: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.faintPink,
  },
  title: {
    ...font(Weights.SemiBold),
    marginTop: 18,
    fontSize: 20,
    lineHeight: 26,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  text: { ...font(), marginTop: 8, fontSize: 16, lineHeight: 22, color: colors.gray, textAlign: 'center' },
});
