import { StyleSheet, View } from 'react-native';
import { getTestID } from '../foundation/commonUtils';
import { Logo } from './Logo';

export const LogoTitle = () => (
  <View style={styles.area} testID={getTestID('logo_img')}>
    <Logo />
  </View>
);

const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
