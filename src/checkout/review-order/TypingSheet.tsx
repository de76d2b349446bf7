/*
 * Frames whatever the caller wants typed: an optional picture, a title, the caller's own fields,
 * and a spacer that makes room for the keyboard. The caller decides what dismissing means, and the
 * same onDismiss goes to useOwnBack and to the button, so both ways out end alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardSpacer } from '#/common/fields/KeyboardSpacer';
import { DismissButton } from '#/common/modal/DismissButton';
import { DialogTitle, SHEET_NAME_ID } from '#/common/modal/dialogParts';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import type { IconName } from '#/common/pictures/Icon';
import { IconDisc } from '#/common/pictures/IconDisc';
import { colors } from '#/foundation/colors';

type Props = { picture?: IconName; title: ReactNode; onDismiss: () => void; children: ReactNode };

/** A sheet that stands on the keyboard. */
export function TypingSheet({ picture, title, onDismiss, children }: Props) {
  // Used twice, and the two belong together: with an inset of 34 the sheet gets a padding of 54,
  // and the spacer is told of the same 34.
  const { bottom } = useSafeAreaInsets();
  useOwnBack(onDismiss);
  return (
    <View style={[styles.sheet, { paddingBottom: 20 + bottom }]}>
      {picture && <IconDisc name={picture} />}
      <DialogTitle id={SHEET_NAME_ID} style={styles.title}>
        {title}
      </DialogTitle>
      {children}
      {/* The keyboard of an iPhone lies over the room for its lower edge. */}
      <KeyboardSpacer offset={bottom} />
      <DismissButton onPress={onDismiss} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingTop: 28, paddingHorizontal: 24, backgroundColor: colors.white },
  title: { marginHorizontal: 32 },
});
