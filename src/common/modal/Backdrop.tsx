import { StyleSheet, View } from 'react-native';
import { Blur } from '#/platform/blur';
import { phone } from '#/platform/phone';
import type { ModalConfig } from '#/state/actions/app/modal';

export const isBlurred = ({ hasBlurredBackground }: ModalConfig) =>
  phone.os === 'ios' && hasBlurredBackground !== false;

/** What lies between the app and a dialog or sheet. */
export const Backdrop = ({ config }: { config: ModalConfig }) =>
  isBlurred(config) ? <Blur style={StyleSheet.absoluteFill} /> : <View style={[StyleSheet.absoluteFill, styles.dim]} />;

const styles = StyleSheet.create({ dim: { backgroundColor: 'rgba(0, 0, 0, .6)' } });
