import { render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it } from 'vitest';
import { Text } from '../foundation/Text';
import { PageFooter } from './PageFooter';

it.each([
  ['an iPhone’s lower edge', 34, '34px'],
  ['a plain edge', 0, '12px'],
])('keeps clear of %s', (_, bottom, padding) => {
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom, left: 0 }}>
      <PageFooter>
        <Text>On</Text>
      </PageFooter>
    </SafeAreaInsetsContext>,
  );
  const footer = screen.getByText('On').parentElement;
  expect(footer && getComputedStyle(footer).paddingBottom).toBe(padding);
});
