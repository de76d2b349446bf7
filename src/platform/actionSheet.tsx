/*
 * Draws a sheet of choices in an overlay, for an owner who opens it through a ref. `show` stores
 * the choices and opens the overlay; a press on a choice, or closing the overlay, goes through
 * `choose`, which shuts the sheet and then runs the choice's action. The look follows the phone's
 * system.
 */
import { type Ref, useCallback, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { AlertButton } from './alert';
import { fixedSize } from './fixedSize';
import { BottomEdge, Overlay } from './overlay';
import { phone } from './phone';

export type ActionSheetHandle = {
  /** The way out, of the style "cancel", stands last. */
  show: (choices: readonly AlertButton[], title?: string) => void;
};

type Props = { ref: Ref<ActionSheetHandle> };

/** A list of choices at the bottom edge. It draws nothing until its owner shows it. */
export function ActionSheet({ ref }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // Closing leaves the choices here; the next `show` replaces them.
  const [{ choices, title }, setSheet] = useState<{ choices: readonly AlertButton[]; title?: string }>({ choices: [] });
  const close = useCallback(() => setIsOpen(false), []);

  useImperativeHandle(ref, () => ({
    show(choices, title) {
      setSheet({ choices, title });
      setIsOpen(true);
    },
  }));

  // Only the first choice of this style gets the separate block at the bottom. The list above
  // leaves out that very object.
  const cancel = choices.find(({ style }) => style === 'cancel');
  // Closes before it acts, so an action that shows this sheet again wins: its `true` comes after
  // the `false`. Closing the overlay passes `cancel`, which may be undefined, and then nothing
  // more happens.
  const choose = (choice?: AlertButton) => {
    close();
    choice?.onPress?.();
  };
  // The text is also the key, so two choices in one list need different texts.
  const draw = (choice: AlertButton) => (
    <Pressable
      key={choice.text}
      accessibilityRole="button"
      onPress={() => choose(choice)}
      style={({ pressed }) => [look.choice, pressed && styles.pressed]}
    >
      <Text {...fixedSize} style={[look.text, choice.style && look[choice.style]]}>
        {choice.text}
      </Text>
    </Pressable>
  );

  return (
    <Overlay isOpen={isOpen} onClose={() => choose(cancel)} accessibilityLabel={title ?? 'Choose'}>
      <View style={look.sheet}>
        <View style={look.block}>
          {title && (
            <Text {...fixedSize} style={look.title}>
              {title}
            </Text>
          )}
          {choices.filter(choice => choice !== cancel).map(draw)}
        </View>
        {cancel && <View style={look.block}>{draw(cancel)}</View>}
        <BottomEdge />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({ pressed: { backgroundColor: 'rgba(0, 0, 0, 0.06)' } });

/**
 * The empty entries keep both looks to the same set of names, so that `look[choice.style]` works
 * for each style on either system.
 */
const android = StyleSheet.create({
  sheet: {
    paddingTop: 12,
    paddingBottom: 8,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: '#f7f2f2',
  },
  block: {},
  title: { paddingHorizontal: 24, paddingVertical: 12, fontSize: 14, lineHeight: 20, color: '#4a4646' },
  choice: { minHeight: 56, justifyContent: 'center', paddingHorizontal: 24 },
  text: { fontSize: 16, lineHeight: 24, color: '#1d1b1b' },
  default: {},
  cancel: { color: '#4a4646' },
  destructive: { color: '#a3262b' },
});

const ios = StyleSheet.create({
  sheet: { gap: 8, paddingHorizontal: 8 },
  block: { borderRadius: 14, overflow: 'hidden', backgroundColor: '#f6f6f6' },
  title: { padding: 14, fontSize: 13, lineHeight: 18, color: '#6b6b70', textAlign: 'center' },
  choice: {
    minHeight: 57,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: '#d1d1d4',
  },
  text: { fontSize: 20, lineHeight: 25, color: '#0068d6', textAlign: 'center' },
  default: {},
  cancel: { fontWeight: '600' },
  destructive: { color: '#d70015' },
});

/**
 * Picked once when the module loads, so `phone.os` must be settled by then.
 */
const look = phone.os === 'ios' ? ios : android;
