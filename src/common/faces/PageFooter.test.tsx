import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it } from 'vitest';
import { Text } from '#/foundation/Text';
import { PageFooter } from './PageFooter';

const main = { text: 'Add to Bag', onPress: () => {} };

const draw = (footer: ReactNode, bottom = 0) =>
  render(<SafeAreaInsetsContext value={{ top: 0, right: 0, bottom, left: 0 }}>{footer}</SafeAreaInsetsContext>);

it.each([
  ['an iPhone’s lower edge', 34, '34px'],
  ['a plain edge', 0, '12px'],
])('keeps clear of %s', (_, bottom, padding) => {
  draw(
    <PageFooter main={main}>
      <Text>On</Text>
    </PageFooter>,
    bottom,
  );
  const footer = screen.getByText('On').parentElement;
  expect(footer && getComputedStyle(footer).paddingBottom).toBe(padding);
});

it.each([
  ['off, and says why', 'Choose a size first.', 'true'],
  ['on without a reason', false, null],
] as const)('has its button %s', (_, whyOff, disabled) => {
  draw(<PageFooter main={main} whyOff={whyOff} />);
  expect(screen.getByRole('button').getAttribute('aria-disabled')).toBe(disabled);
  expect(screen.queryByText('Choose a size first.') !== null).toBe(whyOff !== false);
});
