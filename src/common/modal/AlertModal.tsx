import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { onHardwareBack } from '#/platform/hardwareBack';
import { Window } from '#/platform/window';

type Props = { visible: boolean; message: string; onClose: () => void };

/** A message in a window of its own, above an open sheet. */
export function AlertModal({ visible, message, onClose }: Props) {
  const close = useEffectEvent(onClose);
  // A phone gives the back button to the window, a browser to the app beneath it.
  useEffect(() => {
    if (!visible) return;
    const back = onHardwareBack(() => {
      close();
      return true;
    });
    return back.remove;
  }, [visible]);

  return (
    <Window
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => visible && onClose()}
      accessibilityLabel={message}
    >
      <View style={styles.overlay}>
        <View style={styles.card}>
          <ScrollView style={styles.text} alwaysBounceVertical={false}>
            <Text style={styles.message}>{message}</Text>
          </ScrollView>
          <Pressable style={styles.button} accessibilityRole="button" onPress={onClose}>
            <Text style={styles.buttonText}>OK</Text>
          </Pressable>
        </View>
      </View>
    </Window>
  );
}

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: sideMargin,
    backgroundColor: colors.modalOverlay,
  },
  card: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '85%',
    padding: 20,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  text: { flexGrow: 0, flexShrink: 1 },
  message: { ...textStyles.small, color: colors.heavyMetal, textAlign: 'center' },
  button: {
    height: 44,
    marginTop: 20,
    borderRadius: pillRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  buttonText: { ...textStyles.heading, color: colors.white },
});
