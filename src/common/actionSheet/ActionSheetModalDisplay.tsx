import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_MODAL_BORDER_RADIUS } from '#/foundation/constants';
import { dismissActionSheetModalAction } from '#/state/actions/app/modal';
import { type CardKind, CardLayer } from '../modal/CardLayer';
import type { DialogTable } from '../modal/dialogLayer';
import { SHEET_NAME_ID } from '../modal/dialogParts';

type Props = { sheets: DialogTable; children: ReactNode };

/** The one place where bottom sheets appear, around all that a sheet covers. */
export function ActionSheetModalDisplay({ sheets, children }: Props) {
  const { top } = useSafeAreaInsets();
  // The tallest one ends below the phone's clock and camera.
  const place = [styles.bottom, { paddingTop: top }];
  return (
    <CardLayer kind={{ ...sheetKind, place }} table={sheets}>
      {children}
    </CardLayer>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  card: {
    width: '100%',
    maxHeight: '100%',
    borderTopLeftRadius: DEFAULT_MODAL_BORDER_RADIUS,
    borderTopRightRadius: DEFAULT_MODAL_BORDER_RADIUS,
  },
});

const sheetKind: CardKind = {
  read: ({ actionSheetModal: sheet, modal }) => ({
    isActive: sheet.isActive,
    wasAnswered: sheet.wasAnswered,
    wasDismissed: sheet.lastActionSheetModalWasDismissed,
    isOffline: modal.isOffline,
    name: sheet.actionSheetModalName,
    props: sheet.actionSheetModalProps,
    config: sheet.actionSheetModalConfig,
  }),
  dismiss: dismissActionSheetModalAction,
  riseMs: 200,
  nameId: SHEET_NAME_ID,
  place: styles.bottom,
  card: styles.card,
  endsByTouchOutside: true,
};
