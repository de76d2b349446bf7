/*
 * Centres the logo in the room that the header leaves it, under a test ID that the caller may
 * replace.
 */
import { StyleSheet, View } from 'react-native';
import { getTestID } from '#/foundation/commonUtils';
import { Logo } from '../pictures/Logo';

export const LogoTitle = ({ testID = 'logo_img' }) => (
  <View style={styles.area} testID={getTestID(testID)}>
    <Logo />
  </View>
);

const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
