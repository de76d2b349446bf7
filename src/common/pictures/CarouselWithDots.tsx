import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { Animated, type ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { useDeviceWidth } from '#/foundation/layout';
import { hasNativeDriver } from '#/platform/animation';
import { onceLaidOut } from '#/platform/laidOut';
import { outOfReach } from '#/platform/layers';
import { snappingItem, snappingList } from '#/platform/snapping';
import { useInterval } from '../hooks/useInterval';
import { PaginationDots } from './PaginationDots';

const FADE_IN_MS = 200;
/** Nothing has moved for so long: the list is at rest. */
const REST_MS = 120;

type Props<Item> = Omit<ScrollViewProps, 'style'> & {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  firstItem?: number;
  sliderWidth?: number;
  itemWidth?: number;
  marginWidth?: number;
  slideStyle?: StyleProp<ViewStyle>;
  inactiveSlideScale?: number;
  inactiveSlideOpacity?: number;
  onBeforeSnapToItem?: (index: number) => void;
  onSnapToItem?: (index: number) => void;
  /** After the last slide comes the first. */
  loop?: boolean;
  autoplay?: boolean;
  autoplayInterval?: number;
  style?: StyleProp<ViewStyle>;
  paginationStyle?: StyleProp<ViewStyle>;
  hideCarouselDots?: boolean;
};

type Row = {
  count: number;
  /** With the copies that a loop has of its slides. */
  length: number;
  /** Where the slides themselves begin. */
  offStart: number;
  firstItem: number;
  itemWidth: number;
};

/** Knows which slide is in the middle, and brings others there. */
function useSlider(
  { count, length, offStart, firstItem, itemWidth }: Row,
  { onBeforeSnapToItem, onSnapToItem }: Pick<Props<unknown>, 'onBeforeSnapToItem' | 'onSnapToItem'>,
) {
  const [active, setActive] = useState(firstItem);
  const slider = useRef<ScrollView>(null);
  const place = useRef<number | undefined>(undefined);
  const told = useRef(firstItem);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);

  const goTo = (index: number, animated: boolean) => slider.current?.scrollTo({ x: index * itemWidth, animated });

  // Folded, a phone has narrower slides.
  useEffect(() => {
    const index = place.current;
    if (index === undefined) return;
    return onceLaidOut(() => slider.current?.scrollTo({ x: index * itemWidth, animated: false }));
  }, [itemWidth]);

  function settle(index: number) {
    // It comes to rest where it begins, too, and after a drag that ended on the same slide.
    if (index % count !== told.current) onSnapToItem?.(index % count);
    told.current = index % count;
    const middle = offStart + (index % count);
    if (index === middle) return;
    place.current = middle;
    goTo(middle, false);
  }

  return {
    slider,
    active,
    /** Whether it has only now begun. */
    begin() {
      if (place.current !== undefined) return false;
      place.current = offStart + firstItem;
      goTo(place.current, false);
      return true;
    },
    follow(position: number) {
      if (place.current === undefined || count === 0) return;
      const index = Math.min(Math.max(Math.round(position / itemWidth), 0), length - 1);
      clearTimeout(rest.current);
      rest.current = setTimeout(() => settle(index), REST_MS);
      if (index === place.current) return;
      place.current = index;
      if (index % count === active) return;
      onBeforeSnapToItem?.(index % count);
      setActive(index % count);
    },
    moveOn() {
      const next = (place.current ?? 0) + 1;
      goTo(next < length ? next : 0, true);
    },
  };
}

/** By itself it moves on only from a slide that the customer has let go for a while. */
function useAutoplay(moveOn: () => void, periodMs: number, isOn: boolean) {
  const freeFrom = useRef(0);
  const hold = () => {
    freeFrom.current = Number.POSITIVE_INFINITY;
  };
  const release = () => {
    freeFrom.current = performance.now() + periodMs;
  };
  useInterval(() => performance.now() >= freeFrom.current && moveOn(), isOn ? periodMs : 0);
  return { onTouchStart: hold, onTouchEnd: release, onTouchCancel: release };
}

/** 1 for the slide in the middle, less the further away one is. */
export const nearness = (offset: Animated.Value, itemWidth: number, index: number, away: number) =>
  offset.interpolate({
    inputRange: [(index - 1) * itemWidth, index * itemWidth, (index + 1) * itemWidth],
    outputRange: [away, 1, away],
    extrapolate: 'clamp',
  });

/** How large the slides beside that one are. */
export const ASIDE_SCALE = 0.94;

/** Slides side by side that snap into the middle, with a dot for each. */
export function CarouselWithDots<Item>(props: Props<Item>) {
  const width = useDeviceWidth();
  const {
    data,
    renderItem,
    firstItem = 0,
    sliderWidth = width,
    marginWidth = 25,
    itemWidth = width - 2 * marginWidth,
    slideStyle,
    inactiveSlideScale,
    inactiveSlideOpacity,
    onBeforeSnapToItem,
    onSnapToItem,
    loop = false,
    autoplay = false,
    autoplayInterval = 3000,
    style,
    paginationStyle,
    hideCarouselDots = false,
    ...scrollProps
  } = props;

  const count = data.length;
  // A loop has a copy of all slides on both sides, and goes back to the middle ones whenever it rests.
  const slides = loop && count > 1 ? [...data, ...data, ...data] : data;
  const offStart = slides.length > count ? count : 0;
  const row = { count, length: slides.length, offStart, firstItem, itemWidth };
  const { slider, active, begin, follow, moveOn } = useSlider(row, { onBeforeSnapToItem, onSnapToItem });
  const touches = useAutoplay(moveOn, autoplayInterval, autoplay && count > 1);
  const opacity = useRef(new Animated.Value(0)).current;
  const offset = useRef(new Animated.Value((offStart + firstItem) * itemWidth)).current;

  function appear() {
    if (!begin()) return;
    Animated.timing(opacity, { toValue: 1, duration: FADE_IN_MS, useNativeDriver: hasNativeDriver }).start();
  }

  /** What nobody sees at first is drawn in a second step. */
  const isWhole = useDeferredValue(true, false);
  const isInSight = (index: number) => Math.abs(index - offStart - firstItem) <= 1;

  return (
    <Animated.View style={[style, { opacity }]} onLayout={appear} {...touches}>
      <Animated.ScrollView
        ref={slider}
        horizontal
        tabIndex={0}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={itemWidth}
        disableIntervalMomentum
        scrollEventThrottle={16}
        {...scrollProps}
        style={[snappingList, { width: sliderWidth }]}
        contentContainerStyle={{ paddingHorizontal: (sliderWidth - itemWidth) / 2 }}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { x: number } } }) =>
            follow(nativeEvent.contentOffset.x),
        })}
      >
        {slides.map((item, index) => (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: slides don't move among each other
            key={index}
            // A screen reader and a keyboard find each slide once.
            {...(index - offStart !== index % count && outOfReach)}
            style={[
              snappingItem,
              { width: itemWidth },
              slideStyle,
              {
                opacity: nearness(offset, itemWidth, index, inactiveSlideOpacity || 1),
                transform: [{ scale: nearness(offset, itemWidth, index, inactiveSlideScale || ASIDE_SCALE) }],
              },
            ]}
          >
            {(isWhole || isInSight(index)) && renderItem(item, index % count)}
          </Animated.View>
        ))}
      </Animated.ScrollView>
      {!hideCarouselDots && (
        <PaginationDots length={count} activeSlide={Math.min(active, count - 1)} containerStyle={paginationStyle} />
      )}
    </Animated.View>
  );
}
