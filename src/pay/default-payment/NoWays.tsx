import { StyleSheet } from 'react-native';
import { PageFace } from '#/common/faces/PageFace';
import { colors } from '#/foundation/colors';
import { Text } from '#/foundation/Text';
import type { ScreenProps } from '#/router/types';

/** Leads to where there could be one. */
export function NoWays({ navigation }: ScreenProps) {
  const link = (text: string, routeName: 'ManageCards' | 'ManageCreditCards') => (
    <Text
      style={styles.link}
      accessibilityRole="link"
      onPress={() => navigation.navigate({ routeName, key: routeName })}
    >
      {text}
    </Text>
  );
  const text = (
    <Text>
      Add a {link('gift card', 'ManageCards')} or {link('credit card', 'ManageCreditCards')} to your account
    </Text>
  );
  return <PageFace picture="wallet" title="You have no saved payment methods" text={text} />;
}

const styles = StyleSheet.create({ link: { color: colors.red, textDecorationLine: 'underline' } });
