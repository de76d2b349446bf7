import { fireEvent, render, screen } from '@testing-library/react';
import type { PropsWithChildren, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { startStore } from '#/state/store.testing';

const phoneWithoutNotch = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

export const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

/** Draws what asks for the store and for the phone's edges. */
export const drawScreen = (store: ReturnType<typeof startStore>, content: ReactElement) =>
  render(content, {
    wrapper: ({ children }: PropsWithChildren) => (
      <SafeAreaProvider initialMetrics={phoneWithoutNotch}>
        <Provider store={store}>{children}</Provider>
      </SafeAreaProvider>
    ),
  });
