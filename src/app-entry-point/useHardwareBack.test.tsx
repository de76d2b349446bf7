import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { startStore } from '#/state/store.testing';
import { useHardwareBack } from './useHardwareBack';

const Page = () => {
  useBlockedBack();
  return null;
};

function App() {
  useHardwareBack();
  return <Page />;
}

it('asks a page first that is drawn together with the app', () => {
  const { dispatched } = startStore();
  render(<App />);
  window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
  expect(dispatched).toEqual([]);
});
