/*
 * Fits the general CardLayer to dialogs. dialogKind tells the layer where to read the state, which
 * action dismisses and how the card is placed and sized; the component adds the table of dialogs
 * and the children.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { DEFAULT_MODAL_BORDER_RADIUS } from '#/foundation/constants';
import { scaledSize } from '#/foundation/layout';
import { dismissModalAction } from '#/state/actions/app/modal';
import { KeyboardSpacer } from '../fields/KeyboardSpacer';
import { type CardKind, CardLayer } from './CardLayer';
import type { DialogTable } from './dialogLayer';
import { DIALOG_NAME_ID } from './dialogParts';

type Props = { dialogs: DialogTable; children: ReactNode };

/** The one place where dialogs appear. Each root of the app has it around all that a dialog covers. */
export const ModalDisplay = ({ dialogs, children }: Props) => (
  <CardLayer kind={dialogKind} table={dialogs}>
    {children}
  </CardLayer>
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: scaledSize(305),
    maxHeight: '90%',
    borderRadius: DEFAULT_MODAL_BORDER_RADIUS,
    backgroundColor: colors.white,
  },
});

/**
 * Built once as the module loads, so the layer gets the same object on each render. It has to stay
 * below styles, which it reads at that moment; ModalDisplay can name it from above because it
 * reads it only when rendered.
 */
const dialogKind: CardKind = {
  read: ({ modal }) => ({
    isActive: modal.isActive,
    wasAnswered: modal.wasAnswered,
    wasDismissed: modal.lastModalWasDismissed,
    isOffline: modal.isOffline,
    name: modal.modalName,
    props: modal.modalProps,
    config: modal.modalConfig,
  }),
  dismiss: dismissModalAction,
  riseMs: 300,
  nameId: DIALOG_NAME_ID,
  place: styles.middle,
  card: styles.card,
  endsByTouchOutside: false,
  footer: <KeyboardSpacer />,
};
