/*
 * Lays out a page for a card form: a banner for trouble on top, the scrolling fields in the middle
 * and the "Save" footer below. It decides nothing about the entries; the caller passes the fields
 * as children, along with the reason that keeps "Save" off, if there is one. While loading, the
 * page puts its own reason in place of the caller's.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { PageFooter } from '#/common/faces/PageFooter';
import { CustomKeyboardAwareScrollView } from '#/common/fields/CustomKeyboardAwareScrollView';
import { HiddenWhenKeyboardOpen } from '#/common/fields/HiddenWhenKeyboardOpen';
import { colors } from '#/foundation/colors';
import { EXTRA_SCROLL_HEIGHT } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';

/**
 * Without `trouble` no banner is drawn, and the form takes up its room.
 */
type Props = {
  /** What is wrong with the whole form, above it. */
  trouble?: string | false;
  /**
   * Drives both the indicator beside the scrolling fields and the footer's reason, so the two
   * can't disagree.
   */
  isLoading: boolean;
  /**
   * `false` means that nothing stands in the way of saving. A text such as "Fill in your card to
   * save it." is passed on to the footer, but only while `isLoading` is false.
   */
  whyOff: string | false;
  onSave: () => void;
  children: ReactNode;
};

/** A form with its "Save", which waits in itself while the gateway has it. */
export const CardFormPage = ({ trouble, isLoading, whyOff, onSave, children }: Props) => (
  <View style={styles.page}>
    {trouble && <ErrorBanner error={{ displayType: ErrorDisplayType.BANNER, messageDescription: trouble }} />}
    <View style={flex1}>
      <CustomKeyboardAwareScrollView extraScrollHeight={EXTRA_SCROLL_HEIGHT} contentContainerStyle={styles.form}>
        {children}
      </CustomKeyboardAwareScrollView>
      <LoadingIndicator isLoading={isLoading} />
    </View>
    <HiddenWhenKeyboardOpen>
      <PageFooter
        main={{ text: 'Save', onPress: onSave, testID: 'save_bttn' }}
        whyOff={isLoading ? 'One moment, please.' : whyOff}
      />
    </HiddenWhenKeyboardOpen>
  </View>
);

/**
 * The side margins belong to the scrolled content, not to the page, so the banner and the footer
 * aren't narrowed by them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  form: { paddingHorizontal: sideMargin, paddingTop: 8, paddingBottom: 24 },
});
