import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { gap, sideMargin } from '#/foundation/scale';
import { showAlert } from '#/platform/alert';

/** Tries something out and says how it went. */
export async function tell<Result>(title: string, act: () => Promise<Result>, success: string, failure: string) {
  try {
    await act();
    showAlert(title, success);
  } catch (error) {
    showAlert(title, (error instanceof Error && error.message) || failure);
  }
}

export const DeveloperPage = ({ children }: { children: ReactNode }) => (
  <CustomKeyboardAwareScrollView contentContainerStyle={styles.page}>{children}</CustomKeyboardAwareScrollView>
);

const styles = StyleSheet.create({ page: { gap, padding: sideMargin } });
