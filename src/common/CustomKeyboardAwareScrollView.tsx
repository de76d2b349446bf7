import { useEffect, useRef, useState } from 'react';
import { Dimensions, ScrollView, type ScrollViewProps } from 'react-native';
import { measureFocusedField } from '../platform/focusedField';
import { onKeyboardHide, onKeyboardShow } from '../platform/keyboard';
import { phone } from '../platform/phone';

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

/** Keeps the field that is being filled in above the keyboard. */
export function CustomKeyboardAwareScrollView(props: Props) {
  const { extraScrollHeight = 0, onKeyboardDidShow, onKeyboardDidHide, style, children, ...scrollProps } = props;
  const scroll = useRef<ScrollView>(null);
  const contentHeight = useRef(0);
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  const told = useRef({ onKeyboardDidShow, onKeyboardDidHide });
  useEffect(() => {
    told.current = { onKeyboardDidShow, onKeyboardDidHide };
  });

  useEffect(() => {
    let isShown = false;
    const extra = phone.os === 'ios' ? extraScrollHeight : 0;

    const scrollToField = (height: number) =>
      measureFocusedField(field => {
        const visibleBottom = windowHeight() - height;
        const hidden = field.top + field.height - visibleBottom;
        if (!isShown || hidden <= 0) return;
        const furthest = Math.max(0, contentHeight.current - visibleBottom);
        scroll.current?.scrollTo({ y: Math.min(hidden + GAP + extra, furthest), animated: true });
      });

    const shows = onKeyboardShow(height => {
      isShown = true;
      setKeyboardHeight(height);
      told.current.onKeyboardDidShow?.();
      setTimeout(() => scrollToField(height), SETTLE_MS);
    });
    const hides = onKeyboardHide(() => {
      isShown = false;
      setKeyboardHeight(0);
      told.current.onKeyboardDidHide?.();
      setTimeout(() => !isShown && scroll.current?.scrollTo({ y: 0, animated: true }), SETTLE_MS);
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
      onContentSizeChange={(_, height) => {
        contentHeight.current = height;
      }}
    >
      {children}
    </ScrollView>
  );
}
