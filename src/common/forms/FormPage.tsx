import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { EXTRA_SCROLL_HEIGHT } from '#/foundation/constants';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { ErrorBanner } from '../faces/ErrorBanner';
import { LoadingIndicator } from '../faces/LoadingIndicator';
import { PageFooter } from '../faces/PageFooter';
import { CustomKeyboardAwareScrollView } from '../fields/CustomKeyboardAwareScrollView';
import { HiddenWhenKeyboardOpen } from '../fields/HiddenWhenKeyboardOpen';
import { Icon } from '../pictures/Icon';
import { FieldOrder } from './fieldOrder';

type Props = Pick<ComponentProps<typeof PageFooter>, 'main' | 'other' | 'whyOff'> & {
  /** What is wrong with the whole form, above it: a text, or what the server said. */
  trouble?: string | false | Partial<ApiError> | null;
  /** What has just been done, where the customer comes back to the form. */
  success?: string | false;
  /** The server has the form. It comes back with all that was typed. */
  isLoading?: boolean;
  children: ReactNode;
};

const toError = (trouble: string | Partial<ApiError>) =>
  typeof trouble === 'string' ? { displayType: ErrorDisplayType.BANNER, messageDescription: trouble } : trouble;

/** A page to fill in. The way on stands below it, with the reason whenever it is off. */
export const FormPage = ({ trouble, success, isLoading = false, whyOff, main, other, children }: Props) => (
  <View style={styles.page}>
    {trouble && <ErrorBanner error={toError(trouble)} />}
    {success && (
      <View style={styles.success} accessibilityRole="alert">
        <Icon name="done" size={20} color={colors.white} />
        <Text style={styles.successText}>{success}</Text>
      </View>
    )}
    <View style={flex1}>
      <CustomKeyboardAwareScrollView extraScrollHeight={EXTRA_SCROLL_HEIGHT} contentContainerStyle={styles.form}>
        <FieldOrder value={[]}>{children}</FieldOrder>
      </CustomKeyboardAwareScrollView>
      <LoadingIndicator isLoading={isLoading} />
    </View>
    <HiddenWhenKeyboardOpen>
      <PageFooter main={main} other={other} whyOff={isLoading ? 'One moment, please.' : whyOff} />
    </HiddenWhenKeyboardOpen>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  success: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    paddingHorizontal: sideMargin,
    paddingVertical: 12,
    backgroundColor: colors.green,
  },
  successText: { ...textStyles.small, flex: 1, color: colors.white },
  form: { paddingHorizontal: sideMargin, paddingTop: 8, paddingBottom: 24 },
});
