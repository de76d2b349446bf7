import { type Ref, useContext } from 'react';
import { Text as FrameworkText, type TextProps } from 'react-native';
import { fixedSize } from '#/platform/fixedSize';
import { PageHeading } from '#/platform/pageHeading';

type Props = TextProps & {
  ref?: Ref<FrameworkText>;
  /** Of a heading: 1 names the page, 2 a part of it, 3 a part of that. */
  'aria-level'?: 1 | 2 | 3;
};

/** The app's text: it keeps its size whatever the system's font-size setting. */
export function Text({ 'aria-level': level = 2, ...props }: Props) {
  const pageHeading = useContext(PageHeading);
  const heading = props.accessibilityRole === 'header' && {
    'aria-level': level,
    ...(level === 1 && { ref: pageHeading }),
  };
  return (
    <FrameworkText
      // No word alone on the last line.
      lineBreakStrategyIOS="push-out"
      {...props}
      {...heading}
      {...fixedSize}
    />
  );
}
