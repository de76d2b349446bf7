import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '../foundation/colors';
import { footerShadow } from '../foundation/layout';

/** The way on from a page, clear of the line that an iPhone has at its lower edge. */
export const PageFooter = ({ children }: { children: ReactNode }) => (
  <SafeAreaView style={styles.footer} edges={{ bottom: 'maximum' }}>
    {children}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  footer: { ...footerShadow, paddingVertical: 12, paddingHorizontal: 20, backgroundColor: colors.white },
});
