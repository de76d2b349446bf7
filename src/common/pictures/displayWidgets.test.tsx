import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, it, vi } from 'vitest';
import { type ApiError, ErrorDisplayType } from '#/foundation/errors';
import type { CachedImageProps } from '#/platform/image';
import { getDefaultRetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { ErrorBanner } from '../faces/ErrorBanner';
import { FailedFace } from '../faces/FailedFace';
import { AlertModal } from '../modal/AlertModal';
import { AdPicture } from './AdPicture';
import { AnimatedCounter, type AnimatedCounterHandle } from './AnimatedCounter';
import { getPlaceholderImage, ImageWithPlaceholder } from './ImageWithPlaceholder';

/**
 * Vitest moves `vi.mock` above the imports, so what its factory uses has to be hoisted along with
 * it.
 */
const remote = vi.hoisted((): { props?: CachedImageProps } => ({}));
vi.mock('#/platform/image', () => ({
  // Every picture counts as cached, so it starts out visible; a test that wants one to travel
  // calls `onProgress` first.
  hasToTravel: () => false,
  CachedImage: (props: CachedImageProps) => {
    remote.props = props;
    // Deliberately not an img element, so that a placeholder can be told from the remote picture.
    return <i data-testid="remote" />;
  },
}));

const { BANNER, CUSTOM_DIALOG } = ErrorDisplayType;

it.each<[string, Partial<ApiError> | undefined, string]>([
  ['its text', { displayType: BANNER, messageDescription: 'Sold out.' }, 'Sold out.'],
  ['a general text where it has none', { displayType: BANNER }, "We're sorry, but there is an application error."],
  ['nothing where a dialog shows it', { displayType: CUSTOM_DIALOG, messageDescription: 'Sold out.' }, ''],
  ['nothing without one', undefined, ''],
])('shows an error in a banner: %s', (_, error, text) => {
  const { container } = render(<ErrorBanner error={error} />);
  expect(container.textContent).toContain(text);
  // Any text contains the empty string, so the line above can't fail in the two empty cases; this
  // one proves that nothing is drawn.
  expect(Boolean(container.textContent)).toBe(text !== '');
});

it.each([
  ['Error-0', /check your connection/],
  ['Error-503', /on our side/],
])('blames the connection for what couldn’t be loaded only after %s', (error, text) => {
  render(
    <FailedFace
      title="We couldn’t load it"
      error={{ error, displayType: ErrorDisplayType.IGNORE }}
      onRetry={vi.fn()}
    />,
  );
  expect(screen.queryByText(text)).not.toBeNull();
});

it('counts from one number to another, and again when asked', () => {
  // Only the clocks that drive frames are faked, and they are advanced by hand.
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame', 'performance'] });
  const onEnd = vi.fn();
  const counter = createRef<AnimatedCounterHandle>();
  const { container } = render(
    <AnimatedCounter ref={counter} initialNumber={50} targetNumber={100} onAnimationCompletion={onEnd} />,
  );
  // Times add up from call to call: the three checks below fall at 16, 768 and 1668 ms.
  const shownAfter = (time: number) => {
    act(() => vi.advanceTimersByTime(time));
    return Number(container.textContent);
  };
  expect(shownAfter(16)).toBe(50);
  // A precision of -1 allows a difference of less than 5, so anything between 70 and 80 passes as
  // halfway.
  expect(shownAfter(752)).toBeCloseTo(75, -1);
  expect(shownAfter(900)).toBe(100);
  expect(onEnd).toHaveBeenCalledOnce();
  act(() => counter.current?.animate());
  // Back at 50, which shows that `animate` starts over from the first number and not from where
  // the count ended.
  expect(shownAfter(16)).toBe(50);
  vi.useRealTimers();
});

// The last column says whether the remote picture is mounted at all. The second and third rows
// have the same address, so only `isValidImageUrl` makes the difference.
it.each([
  ['no address', null, {}, false],
  ['an address of another kind', 'file:///burger.png', {}, false],
  ['such an address that its owner vouches for', 'file:///burger.png', { isValidImageUrl: true }, true],
  ['an address in the web', 'https://ruvo.example/burger.png', {}, true],
])('asks for a remote picture by %s', (_, uri, props, isAsked) => {
  render(<ImageWithPlaceholder source={{ uri }} {...props} />);
  expect(screen.queryByTestId('remote') !== null).toBe(isAsked);
});

// A width of 0 stands for a picture that can't be read: the component then returns before any
// fade, and the placeholder stays.
it.each([
  ['a picture that was kept', false, 40, false],
  ['one that had to travel', true, 40, false],
  ['one that can’t be read', true, 0, true],
])('ends the placeholder for %s', (_, hasTravelled, width, isPlaceholderThere) => {
  const source = { uri: 'https://ruvo.example/burger.png' };
  const { container } = render(<ImageWithPlaceholder source={source} placeholderSource={getPlaceholderImage()} />);
  act(() => {
    // Has to come before `onLoad`, since progress is what makes the component hide the picture and
    // fade it in later.
    if (hasTravelled) remote.props?.onProgress?.();
    remote.props?.onLoad?.({ width, height: 40 });
  });
  expect(container.querySelector('img') !== null).toBe(isPlaceholderThere);
});

it('puts into words an ad whose picture can’t be had, until another ad takes its place', () => {
  const ad = { ...getDefaultRetailMediaAd('https://ruvo.example/lunch.png'), title: 'Lunch, sorted' };
  const { rerender } = render(<AdPicture ad={ad} style={{}} />);
  expect(screen.queryByText('Lunch, sorted')).toBeNull();
  // The words appear only after this failure; the check before it shows that they aren't there
  // from the start.
  act(() => remote.props?.onError?.());
  expect(screen.queryByText('Lunch, sorted')).not.toBeNull();
  // A new address has to clear the failure of the old one, or the second ad would be shown as
  // words too.
  rerender(<AdPicture ad={{ ...ad, imageUrl: 'https://ruvo.example/coffee.png', title: 'Coffee' }} style={{}} />);
  expect(screen.queryByText('Coffee')).toBeNull();
});

it('leaves a message open until its owner closes it', () => {
  const onClose = vi.fn();
  render(<AlertModal visible message="While supplies last." onClose={onClose} />);
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  expect(onClose).toHaveBeenCalledOnce();
  // `visible` is still true, as the mocked owner changes nothing, so the button may only report
  // and not hide the message itself.
  expect(screen.queryByText('While supplies last.')).not.toBeNull();
});
