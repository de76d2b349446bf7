/*
 * Covers an app whose drawing ends while its JavaScript lives on. The second test doesn't sign in:
 * it needs the customer and the open page that the first one leaves, so their order matters.
 */
import { expect, it, jest } from '@jest/globals';
import { act, cleanup, screen, waitFor } from '@testing-library/react-native/pure';
import { BackHandler, DeviceEventEmitter, Linking, Platform } from 'react-native';
import { openApp, see, seeNoMore, signIn } from './walk';

/** It may end what it shows of an app, and keep the rest. */
const onAndroid = Platform.OS === 'android' ? it : it.skip;

onAndroid('opens for who comes back, and follows the link that they come by', async () => {
  await signIn();
  // Only the drawing goes. What the modules hold, such as who is signed in, stays for the next
  // `openApp`.
  await act(async () => void cleanup());
  const link = 'ruvoapp://open?+clicked_branch_link=true&$deeplink_path=paycards';
  // `replace` with a string changes the first `+` alone, here the one before
  // `clicked_branch_link`.
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link.replace('+', '%2B'));
  openApp();
  await see('Add a Gift Card');
  await waitFor(() => expect(screen.queryByLabelText('Ruvo is starting')).toBeNull());
});

onAndroid('goes back from the open page, though the phone draws it anew before it ends the old one', async () => {
  const leaveApp = jest.spyOn(BackHandler, 'exitApp');
  // Taken before `openApp`, because `screen` stands for the newest drawing afterwards.
  const { unmount } = screen;
  openApp();
  await see('Add a Gift Card');
  // The old drawing ends last. If its clearing up took the new one's answer to Back along, the
  // press below would leave the app.
  await act(async () => unmount());
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(leaveApp).not.toHaveBeenCalled();
  await seeNoMore('Add a Gift Card');
});
