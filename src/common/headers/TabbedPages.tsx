import { type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { flex1 } from '#/foundation/layout';
import { hasNativeDriver } from '#/platform/animation';
import { Layer } from '#/router/Layer';
import { PageTabs } from './PageTabs';

/** A page comes from the side on which its tab stands. */
const SLIDE = 48;
const SLIDE_MS = 180;

type Page = {
  label: string;
  /** What follows the label. */
  count?: number;
  content: ReactNode;
};

type Props = { pages: readonly Page[]; shown: number; onChoose: (index: number) => void };

/** A few pages side by side. Each stays mounted behind the others, so that everything is found where it was left. */
export function TabbedPages({ pages, shown, onChoose }: Props) {
  const slide = useRef(new Animated.Value(0)).current;

  const choose = (index: number) => {
    slide.setValue(Math.sign(index - shown) * SLIDE);
    onChoose(index);
    Animated.timing(slide, { toValue: 0, duration: SLIDE_MS, useNativeDriver: hasNativeDriver }).start();
  };

  return (
    <View style={styles.pages}>
      <PageTabs tabs={pages} active={shown} onPress={choose} />
      <Animated.View style={[flex1, { transform: [{ translateX: slide }] }]}>
        {pages.map(({ label, content }, index) => (
          <Layer key={label} isInUse={index === shown} isSeen={index === shown}>
            {content}
          </Layer>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ pages: { flex: 1, overflow: 'hidden' } });
