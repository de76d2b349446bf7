import { StyleSheet, Switch, type SwitchProps } from 'react-native';
import { colors } from '../foundation/colors';
import { getTestID } from '../foundation/commonUtils';
import { phone } from '../platform/phone';

const isAndroid = phone.os === 'android';

/** The phone's own switch in the app's colours. */
export function RuvoSwitch({ style, testID, ...props }: SwitchProps) {
  return (
    <Switch
      trackColor={{ true: colors.green, false: isAndroid ? colors.separator : 'rgba(0, 0, 0, .03)' }}
      ios_backgroundColor={colors.separator}
      thumbColor={isAndroid ? colors.white : undefined}
      {...props}
      style={[isAndroid ? styles.android : styles.ios, style]}
      testID={getTestID(testID)}
    />
  );
}

const styles = StyleSheet.create({
  android: { marginLeft: -8, marginRight: -5 },
  ios: { marginRight: -5, transform: [{ scale: 0.8 }] },
});
