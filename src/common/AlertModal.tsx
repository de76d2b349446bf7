import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { Text } from '../foundation/Text';

type Props = { visible: boolean; message: string; onClose: () => void };

/** A message in a window of its own, above an open sheet. */
export const AlertModal = ({ visible, message, onClose }: Props) => (
  <Modal
    visible={visible}
    transparent
    animationType="fade"
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={onClose}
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
  </Modal>
);

const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: colors.modalOverlay,
  },
  card: {
    width: '100%',
    maxWidth: 360,
    maxHeight: '85%',
    padding: 20,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  text: { flexGrow: 0, flexShrink: 1 },
  message: { ...font(), fontSize: 12, lineHeight: 15, color: colors.heavyMetal, textAlign: 'center' },
  button: {
    height: 44,
    marginTop: 20,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
  buttonText: { ...font(Weights.Bold), fontSize: 17, color: colors.white },
});
