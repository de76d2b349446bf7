import { type ReactNode, useRef, useState } from 'react';
import { Animated, type ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
import { getDeviceWidth } from '../foundation/layout';
import { hasNativeDriver } from '../platform/animation';
import { snappingItem, snappingList } from '../platform/snapping';
import { PaginationDots } from './PaginationDots';

const FADE_IN_MS = 200;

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
  style?: StyleProp<ViewStyle>;
  paginationStyle?: StyleProp<ViewStyle>;
  hideCarouselDots?: boolean;
};

/** Slides side by side that snap into the middle, with a dot for each. */
export function CarouselWithDots<Item>(props: Props<Item>) {
  const {
    data,
    renderItem,
    firstItem = 0,
    sliderWidth = getDeviceWidth(),
    marginWidth = 25,
    itemWidth = getDeviceWidth() - 2 * marginWidth,
    slideStyle,
    inactiveSlideScale,
    inactiveSlideOpacity,
    onBeforeSnapToItem,
    style,
    paginationStyle,
    hideCarouselDots = false,
    ...scrollProps
  } = props;

  const [activeSlide, setActiveSlide] = useState(firstItem);
  const opacity = useRef(new Animated.Value(0)).current;
  const offset = useRef(new Animated.Value(firstItem * itemWidth)).current;
  const slider = useRef<ScrollView>(null);
  const hasRendered = useRef(false);

  function showFirstSlide() {
    if (hasRendered.current) return;
    hasRendered.current = true;
    slider.current?.scrollTo({ x: firstItem * itemWidth, animated: false });
    Animated.timing(opacity, { toValue: 1, duration: FADE_IN_MS, useNativeDriver: hasNativeDriver }).start();
  }

  function follow(position: number) {
    const index = Math.min(Math.max(Math.round(position / itemWidth), 0), data.length - 1);
    if (index === activeSlide || !hasRendered.current) return;
    onBeforeSnapToItem?.(index);
    setActiveSlide(index);
  }

  /** 1 for the slide in the middle, less the further away one is. */
  const nearness = (index: number, away: number) =>
    offset.interpolate({
      inputRange: [(index - 1) * itemWidth, index * itemWidth, (index + 1) * itemWidth],
      outputRange: [away, 1, away],
      extrapolate: 'clamp',
    });

  return (
    <Animated.View style={[style, { opacity }]} onLayout={showFirstSlide}>
      <Animated.ScrollView
        ref={slider}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        decelerationRate="fast"
        snapToInterval={itemWidth}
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
        {data.map((item, index) => (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: slides don't move among each other
            key={index}
            style={[
              snappingItem,
              { width: itemWidth },
              slideStyle,
              {
                opacity: nearness(index, inactiveSlideOpacity || 1),
                transform: [{ scale: nearness(index, inactiveSlideScale || 0.94) }],
              },
            ]}
          >
            {renderItem(item, index)}
          </Animated.View>
        ))}
      </Animated.ScrollView>
      {!hideCarouselDots && (
        <PaginationDots
          length={data.length}
          activeSlide={Math.min(activeSlide, data.length - 1)}
          containerStyle={paginationStyle}
        />
      )}
    </Animated.View>
  );
}
