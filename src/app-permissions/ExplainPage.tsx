import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PageFooter } from '#/common/faces/PageFooter';
import { colors } from '#/foundation/colors';
import { sideMargin } from '#/foundation/scale';

type Props = Pick<ComponentProps<typeof PageFooter>, 'main'> & { children: ReactNode };

/** Says what a permission is good for, before the phone asks for it. */
export const ExplainPage = ({ main, children }: Props) => (
  <SafeAreaView style={styles.screen} edges={['top']}>
    <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false} bounces={false}>
      {children}
    </ScrollView>
    <PageFooter main={main} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 28, padding: sideMargin },
});
