import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTestID } from '#/foundation/commonUtils';
import { useFocusTrap } from '#/platform/focusTrap';
import { outOfReach } from '#/platform/layers';
import { useNews } from '#/platform/secondTap';
import { Layer } from '#/router/Layer';
import type { AppAction } from '#/state/actions';
import { useAppDispatch } from '#/state/hooks';
import type { RootState } from '#/state/storeRef';
import { Backdrop, isBlurred } from './Backdrop';
import { DismissButton } from './DismissButton';
import type { DialogTable, LayerState } from './dialogLayer';
import { CoveredContext, useDialogLayer } from './useDialogLayer';

/** What tells dialogs and bottom sheets apart. */
export type CardKind = {
  read: (state: RootState) => LayerState;
  dismiss: () => AppAction;
  riseMs: number;
  /** The id of the text that names the card to screen readers. */
  nameId: string;
  place: StyleProp<ViewStyle>;
  card: StyleProp<ViewStyle>;
  /** Whether a touch beside the card ends it, where the opener wants that. */
  endsByTouchOutside: boolean;
  /** Stands below the card. */
  footer?: ReactNode;
};

type Props = { kind: CardKind; table: DialogTable; children: ReactNode };

/** Shows what the store says is open, above the children, which are out of reach meanwhile. */
export function CardLayer({ kind, table, children }: Props) {
  const dispatch = useAppDispatch();
  const { content, turn, config, isInUse, appearance } = useDialogLayer(table, kind.read, kind.riseMs);
  const card = useFocusTrap(isInUse);
  useNews(isInUse && turn);
  const dismiss = () => dispatch(kind.dismiss());
  return (
    <>
      <Layer isInUse={!isInUse} isSeen>
        <CoveredContext value={isInUse}>{children}</CoveredContext>
      </Layer>
      {content && (
        <View style={StyleSheet.absoluteFill} {...(!isInUse && outOfReach)}>
          <Animated.View {...appearance.fade}>
            <Backdrop config={config} />
            {kind.endsByTouchOutside && config.closeWithModalTouch && !isBlurred(config) && (
              // Only for fingers: keys and screen readers have the sheet's own way out.
              <Pressable
                style={StyleSheet.absoluteFill}
                tabIndex={-1}
                aria-hidden
                onPress={dismiss}
                testID={getTestID('outside_close_offerDetails_modal')}
              />
            )}
            <Animated.View {...appearance.rise} pointerEvents="box-none">
              <View style={[styles.fill, kind.place]} pointerEvents="box-none">
                <View
                  ref={card}
                  style={[styles.card, kind.card]}
                  role="dialog"
                  aria-labelledby={kind.nameId}
                  aria-modal
                  accessibilityViewIsModal
                >
                  {content}
                  {config.hasDismissButton && <DismissButton onPress={dismiss} />}
                </View>
              </View>
              {kind.footer}
            </Animated.View>
          </Animated.View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { overflow: 'hidden' },
});
