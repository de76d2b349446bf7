import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Dimensions, ScrollView, type ScrollViewProps } from 'react-native';
import { measureFocusedField } from '#/platform/focusedField';
import { onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';
import { phone } from '#/platform/phone';

/** The keyboard has settled by then. */
const SETTLE_MS = 100;
/** Room between the field and the keyboard. */
const GAP = 20;

type Props = ScrollViewProps & {
  /** More room above the keyboard, on an iPhone. */
  extraScrollHeight?: number;
  onKeyboardDidShow?: () => void;
  onKeyboardDidHide?: () => void;
};

const windowHeight = () => Dimensions.get('window').height;

/** How far to scroll so that a field whose lower edge is there stands above the keyboard; nothing if it does already. */
export function findScrollPlace(fieldBottom: number, visibleBottom: number, contentHeight: number) {
  const hidden = fieldBottom - visibleBottom;
  return hidden > 0 ? Math.min(hidden + GAP, Math.max(0, contentHeight - visibleBottom)) : undefined;
}

/** Keeps the field that is being filled in above the keyboard. */
export function CustomKeyboardAwareScrollView(props: Props) {
  const {
    extraScrollHeight = 0,
    onKeyboardDidShow,
    onKeyboardDidHide,
    style,
    onContentSizeChange,
    children,
    ...scrollProps
  } = props;
  const scroll = useRef<ScrollView>(null);
  const contentHeight = useRef(0);
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  const tellShown = useEffectEvent(() => onKeyboardDidShow?.());
  const tellHidden = useEffectEvent(() => onKeyboardDidHide?.());

  useEffect(() => {
    let covered = 0;
    const extra = phone.os === 'ios' ? extraScrollHeight : 0;
    const scrollTo = (y: number) => scroll.current?.scrollTo({ y, animated: true });

    const scrollToField = () => {
      if (!covered) return;
      measureFocusedField(({ top, height }) => {
        const y = findScrollPlace(top + height + extra, windowHeight() - covered, contentHeight.current);
        if (y !== undefined) scrollTo(y);
      });
    };

    const shows = onKeyboardShow(height => {
      covered = height;
      setKeyboardHeight(height);
      tellShown();
      setTimeout(scrollToField, SETTLE_MS);
    });
    const hides = onKeyboardHide(() => {
      const wasCovered = covered > 0;
      covered = 0;
      setKeyboardHeight(0);
      tellHidden();
      // A laptop has no such keyboard: there a button stays under the mouse that is about to click it.
      if (wasCovered) setTimeout(() => !covered && scrollTo(0), SETTLE_MS);
    });
    return () => {
      shows.remove();
      hides.remove();
    };
  }, [extraScrollHeight]);

  return (
    <ScrollView
      ref={scroll}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      {...scrollProps}
      style={[{ maxHeight: windowHeight() - keyboardHeight }, style]}
      onContentSizeChange={(width, height) => {
        contentHeight.current = height;
        onContentSizeChange?.(width, height);
      }}
    >
      {children}
    </ScrollView>
  );
}
