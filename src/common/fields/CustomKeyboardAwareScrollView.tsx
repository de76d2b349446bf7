import { useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, ScrollView, type ScrollViewProps, type View } from 'react-native';
import { hasFocusWithin, measureFocusedField } from '#/platform/focusedField';
import { getKeyboardCover, onKeyboardHide, onKeyboardShow } from '#/platform/keyboard';
import { phone } from '#/platform/phone';
import { useKeyboardCover } from '../hooks/useKeyboardCover';
import { useStable } from '../hooks/useStable';
import { KeyboardRoom } from './KeyboardRoom';
import { PanelRef } from './panelRef';

/** The keyboard has settled by then. */
const SETTLE_MS = 100;
/** Room between the field and the keyboard, or whatever else begins below it. */
const GAP = 20;

type Props = ScrollViewProps & {
  /** More room above the keyboard, on an iPhone. */
  extraScrollHeight?: number;
  onKeyboardDidShow?: () => void;
  onKeyboardDidHide?: () => void;
};

/** Where to scroll so that a field whose lower edge is there is in sight; nowhere if it is already. */
export function findScrollPlace(fieldBottom: number, sightEnd: number, scrolled: number) {
  const hidden = fieldBottom + GAP - sightEnd;
  return hidden > 0 ? scrolled + hidden : undefined;
}

/** Keeps the field that is being filled in above the keyboard, also when the keyboard goes on from one to the next. */
export function CustomKeyboardAwareScrollView(props: Props) {
  const { extraScrollHeight = 0, onKeyboardDidShow, onKeyboardDidHide, onScroll, children, ...scrollProps } = props;
  const scroll = useRef<ScrollView>(null);
  const scrolled = useRef(0);
  const covered = useKeyboardCover() ?? 0;
  const tellShown = useEffectEvent(() => onKeyboardDidShow?.());
  const tellHidden = useEffectEvent(() => onKeyboardDidHide?.());

  const showField = useStable(() => {
    if (!covered) return;
    const keyboardTop = Dimensions.get('window').height - covered;
    const extra = phone.os === 'ios' ? extraScrollHeight : 0;
    measureFocusedField(({ top, height }) => {
      const y = findScrollPlace(top + height + extra, keyboardTop, scrolled.current);
      if (y !== undefined) scroll.current?.scrollTo({ y, animated: true });
    });
  });

  const panel = useRef<View>(null);
  const showPanel = useStable(() =>
    scroll.current?.getNativeScrollRef()?.measureInWindow((_left, pageTop, _width, pageHeight) =>
      panel.current?.measureInWindow((_left, top, _width, height) => {
        const y = findScrollPlace(top + height, pageTop + pageHeight, scrolled.current);
        if (y !== undefined) scroll.current?.scrollTo({ y, animated: true });
      }),
    ),
  );
  const panelRef = useStable((view: View | null) => {
    panel.current = view;
    if (view) setTimeout(showPanel, SETTLE_MS);
  });

  // A sheet above the page has a keyboard of its own.
  const isCovered = useRef(false);
  // The keyboard may have come for a field elsewhere, and stays up from one to the next.
  const coverPage = () => {
    isCovered.current = Boolean(getKeyboardCover());
    setTimeout(showField, SETTLE_MS);
  };

  useEffect(() => {
    // The keyboard may have made room for a panel.
    const settle = () => (panel.current ? showPanel() : scroll.current?.scrollTo({ y: 0, animated: true }));
    const shows = onKeyboardShow(height => {
      isCovered.current = height > 0 && hasFocusWithin(scroll.current?.getNativeScrollRef());
      tellShown();
      if (isCovered.current) setTimeout(showField, SETTLE_MS);
    });
    const hides = onKeyboardHide(() => {
      const wasCovered = isCovered.current;
      isCovered.current = false;
      tellHidden();
      // A laptop has no such keyboard: there a button stays under the mouse that is about to click it.
      if (wasCovered) setTimeout(() => !isCovered.current && settle(), SETTLE_MS);
    });
    return () => {
      shows.remove();
      hides.remove();
    };
  }, [showField, showPanel]);

  return (
    <ScrollView
      ref={scroll}
      showsVerticalScrollIndicator={false}
      nestedScrollEnabled
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="handled"
      bounces={false}
      overScrollMode="never"
      scrollEventThrottle={16}
      {...scrollProps}
      // A text of several lines grows while it is typed.
      onContentSizeChange={() => isCovered.current && setTimeout(showField, SETTLE_MS)}
      onScroll={event => {
        scrolled.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onFocus={coverPage}
    >
      <PanelRef value={panelRef}>{children}</PanelRef>
      <KeyboardRoom />
    </ScrollView>
  );
}
