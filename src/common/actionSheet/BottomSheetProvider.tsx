import { type ReactElement, type ReactNode, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Animated, Dimensions, Pressable, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '#/platform/animation';
import { onHardwareBack } from '#/platform/hardwareBack';
import { createListeners } from '#/platform/listeners';

const RISE_MS = 250;
const SINK_MS = 200;

type OpenSheet = { id: string; content: ReactElement; isLeaving: boolean };

let openSheets: readonly OpenSheet[] = [];
const changes = createListeners();

function setOpenSheets(next: readonly OpenSheet[]) {
  openSheets = next;
  changes.call();
}

/** Slides a sheet up over the whole app; one that is open already shows the new content. */
export function showSheet(id: string, content: ReactElement) {
  setOpenSheets([...openSheets.filter(sheet => sheet.id !== id), { id, content, isLeaving: false }]);
}

export function hideSheet(id: string) {
  setOpenSheets(openSheets.map(sheet => (sheet.id === id ? { ...sheet, isLeaving: true } : sheet)));
}

const forgetSheet = (id: string) => setOpenSheets(openSheets.filter(sheet => sheet.id !== id));

function Sheet({ id, content, isLeaving }: OpenSheet) {
  const [height] = useState(() => Dimensions.get('window').height);
  const shown = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const movement = Animated.timing(shown, {
      toValue: isLeaving ? 0 : 1,
      duration: isLeaving ? SINK_MS : RISE_MS,
      useNativeDriver: hasNativeDriver,
    });
    movement.start(({ finished }) => finished && isLeaving && forgetSheet(id));
    return movement.stop;
  }, [id, isLeaving, shown]);

  useEffect(() => {
    const back = onHardwareBack(() => {
      hideSheet(id);
      return true;
    });
    return back.remove;
  }, [id]);

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <View style={StyleSheet.absoluteFill} accessibilityViewIsModal>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: shown }]}>
        <Pressable
          style={styles.fill}
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={() => hideSheet(id)}
        />
      </Animated.View>
      <Animated.View style={[styles.sheet, { transform: [{ translateY }] }]}>{content}</Animated.View>
    </View>
  );
}

/** Draws the sheets that are open above its children. */
export function BottomSheetProvider({ children }: { children: ReactNode }) {
  const sheets = useSyncExternalStore(
    listener => changes.add(listener).remove,
    () => openSheets,
  );
  return (
    <View style={styles.fill}>
      {children}
      {sheets.map(sheet => (
        <Sheet key={sheet.id} {...sheet} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.55)' },
  // A long one scrolls in itself.
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, maxHeight: '100%' },
});
