import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextButton } from '#/common/buttons/TextButton';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { openCallStoreModalAction } from '#/state/actions/tracking/curbsideCheckIn';

type Props = { phoneNumber?: string; extendOnPress?: () => void; style?: StyleProp<ViewStyle> };

export function CallStoreButton({ phoneNumber, extendOnPress, style }: Props) {
  const call = () => {
    extendOnPress?.();
    captureSentryBreadcrumb('async_action_CallStoreButton', APPLICATION_ACTION);
    openCallStoreModalAction(phoneNumber);
  };
  return (
    <View style={[styles.row, style]}>
      <Text style={textStyles.body}>Need Help? </Text>
      <TextButton
        style={styles.link}
        containerStyle={styles.content}
        contentStyle={styles.label}
        onPress={call}
        testID="call_store_button"
      >
        CALL THE STORE
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  link: { height: touchSize },
  content: { flex: 1, justifyContent: 'center' },
  label: { ...textStyles.heading, textDecorationLine: 'underline' },
});
