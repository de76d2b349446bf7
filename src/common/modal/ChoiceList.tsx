import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';

type Props = { name?: string; isSingleChoice: boolean; children: ReactNode };

/** A list that shows with a line on which side more of it lies hidden. */
export function ChoiceList({ name, isSingleChoice, children }: Props) {
  const [hides, setHides] = useState({ above: false, below: false });
  const seen = useRef({ offset: 0, height: 0, contentHeight: 0 });

  function look(change: Partial<typeof seen.current>) {
    seen.current = { ...seen.current, ...change };
    const { offset, height, contentHeight } = seen.current;
    const above = offset > 1;
    const below = offset + height < contentHeight - 1;
    // Two events can come before the next drawing: what counts is what was said last.
    setHides(last => (above === last.above && below === last.below ? last : { above, below }));
  }

  return (
    <ScrollView
      role={isSingleChoice ? 'radiogroup' : 'group'}
      accessibilityLabel={name}
      style={[styles.list, hides.above && styles.hidesAbove, hides.below && styles.hidesBelow]}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent }) => look({ offset: nativeEvent.contentOffset.y })}
      onLayout={({ nativeEvent }) => look({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_, contentHeight) => look({ contentHeight })}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    flexShrink: 1,
    alignSelf: 'stretch',
    maxHeight: 413,
    marginTop: 12,
    borderTopWidth: 2,
    borderBottomWidth: 2,
    borderColor: colors.transparent,
  },
  hidesAbove: { borderTopColor: colors.separator },
  hidesBelow: { borderBottomColor: colors.separator },
});
