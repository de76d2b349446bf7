import { createContext, type ReactNode, useContext, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BackButton } from '#/common/buttons/BackButton';
import { CloseButton } from '#/common/buttons/CloseButton';
import { colors } from '#/foundation/colors';
import { flex1, headerShadow } from '#/foundation/layout';
import { pillRadius, touchSize } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import { onceLaidOut } from '#/platform/laidOut';
import { ItemHeader, PICTURE_RATIO } from './ItemHeader';
import { PAGE_TURN_MS } from './StepPager';

/** How much the header covers of what scrolls below it, on what way it gets small, and how far that has been scrolled. */
const HeaderRoom = createContext({ height: 0, way: 0, offset: new Animated.Value(0) });

type Props = {
  imageUrl?: string;
  /** Names the item. It stays when the picture has scrolled away. */
  title: ReactNode;
  /** Takes the place of the way back; the way out stays. */
  badge?: ReactNode;
  /** Left out where closing is the only way out. */
  onBack?: () => void;
  onClose: () => void;
  /** What analytics call it, where they are told of its closing. */
  screen?: string;
  closeTestID?: string;
  /** For an item whose picture the customer has seen on the page before. */
  isFollowUp?: boolean;
  /** How far the customer has come, of 1. */
  progress?: number;
  footer?: ReactNode;
  children: ReactNode;
};

const CONTROL_MARGIN = 8;
/** A name in one line with its calories, until the real one has been measured. */
const USUAL_TITLE_HEIGHT = 80;

/** An item's picture and name above what can be chosen of it. The picture makes room when the customer scrolls. */
export function ItemPage({ imageUrl, title, isFollowUp, progress = 0, footer, children, ...ways }: Props) {
  const { width, height } = useWindowDimensions();
  const topInset = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [titleHeight, setTitleHeight] = useState(USUAL_TITLE_HEIGHT);

  const pictureHeight = Math.min(width / PICTURE_RATIO, height * 0.3);
  const barHeight = topInset + touchSize + 2 * CONTROL_MARGIN;
  const way = Math.max(pictureHeight - barHeight, 1);
  const [offset] = useState(() => new Animated.Value(isFollowUp ? way : 0));
  const room = useMemo(
    () => ({ height: pictureHeight + titleHeight, way, offset }),
    [pictureHeight, titleHeight, way, offset],
  );
  const move = (outputRange: number[]) =>
    offset.interpolate({ inputRange: [0, way], outputRange, extrapolate: 'clamp' });

  return (
    <View style={styles.page}>
      <View style={styles.area}>
        <Animated.View style={[styles.header, { transform: [{ translateY: move([0, -way]) }] }]} pointerEvents="none">
          <Animated.View style={{ opacity: move([1, 0]) }}>
            <ItemHeader imageUrl={imageUrl} height={pictureHeight} />
          </Animated.View>
          <View style={styles.title} onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}>
            {title}
            <ProgressLine progress={progress} />
          </View>
        </Animated.View>
        <View style={[styles.controls, { top: topInset + CONTROL_MARGIN }]} pointerEvents="box-none">
          <Controls {...ways} />
        </View>
        <HeaderRoom value={room}>{children}</HeaderRoom>
      </View>
      {footer}
    </View>
  );
}

type Ways = Pick<Props, 'badge' | 'onBack' | 'onClose' | 'screen' | 'closeTestID'>;

/** The two ways out, readable on whatever picture lies below them. */
const Controls = ({ badge, onBack, onClose, screen, closeTestID }: Ways) => (
  <>
    {badge}
    {onBack && !badge && (
      <View style={styles.control}>
        <BackButton onPress={onBack} style={styles.icon} />
      </View>
    )}
    <View style={flex1} pointerEvents="none" />
    <View style={styles.control}>
      <CloseButton onPress={onClose} appScreenName={screen} testID={closeTestID} style={styles.icon} />
    </View>
  </>
);

/** Screen readers hear of each step by its heading. */
function ProgressLine({ progress }: { progress: number }) {
  const [length] = useState(() => new Animated.Value(progress));
  useEffect(() => {
    const growth = { toValue: progress, duration: PAGE_TURN_MS, useNativeDriver: hasNativeDriver };
    Animated.timing(length, growth).start();
  }, [length, progress]);
  return <Animated.View style={[styles.progress, { transform: [{ scaleX: length }] }]} aria-hidden />;
}

type ScrollProps = {
  isShown?: boolean;
  /** Begins below the picture, which the customer knows by now. */
  hasSmallHeader?: boolean;
  /** Has nothing that could take the keyboard, which scrolls the page itself then. */
  isReadOnly?: boolean;
  children: ReactNode;
};

/** What scrolls below the header of its page. Of several the shown one moves the header. */
export function ItemScroll({ isShown = true, hasSmallHeader = false, isReadOnly = false, children }: ScrollProps) {
  const { height, way, offset } = useContext(HeaderRoom);
  const scroll = useRef<ScrollView>(null);
  const own = useRef<number>(undefined);
  const [viewHeight, setViewHeight] = useState(0);
  const isReady = !hasSmallHeader || viewHeight > 0;
  const isTurning = useRef(false);

  const begin = useEffectEvent(() => {
    if (own.current !== undefined) return;
    own.current = hasSmallHeader ? way : 0;
    if (hasSmallHeader) onceLaidOut(() => scroll.current?.scrollTo({ y: way, animated: false }));
  });

  useEffect(() => {
    if (!isShown || !isReady) return;
    begin();
    isTurning.current = true;
    const move = { toValue: own.current ?? 0, duration: PAGE_TURN_MS, useNativeDriver: hasNativeDriver };
    const movement = Animated.timing(offset, move);
    movement.start(({ finished }) => {
      isTurning.current = false;
      // The customer may have scrolled meanwhile.
      if (finished) offset.setValue(own.current ?? 0);
    });
    return movement.stop;
  }, [isShown, isReady, offset]);

  return (
    <ScrollView
      ref={scroll}
      style={flex1}
      // Even a short page can be scrolled until its header is small.
      contentContainerStyle={[styles.content, { paddingTop: height, minHeight: hasSmallHeader ? viewHeight + way : 0 }]}
      onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
      scrollIndicatorInsets={{ top: height }}
      scrollEventThrottle={16}
      tabIndex={isReadOnly ? 0 : undefined}
      onScroll={({ nativeEvent }) => {
        own.current = nativeEvent.contentOffset.y;
        if (isShown && !isTurning.current) offset.setValue(own.current);
      }}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.concrete },
  area: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, backgroundColor: colors.white },
  title: headerShadow,
  progress: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -1,
    height: 3,
    transformOrigin: 'left',
    backgroundColor: colors.red,
  },
  controls: { position: 'absolute', left: CONTROL_MARGIN, right: CONTROL_MARGIN, zIndex: 1, flexDirection: 'row' },
  control: {
    width: touchSize,
    height: touchSize,
    borderRadius: pillRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  icon: { paddingHorizontal: 0 },
  content: { flexGrow: 1, paddingBottom: 24 },
});
