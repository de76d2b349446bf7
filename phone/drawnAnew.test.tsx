import { expect, it, jest } from '@jest/globals';
import { act, cleanup, screen, waitFor } from '@testing-library/react-native/pure';
import { Linking, Platform } from 'react-native';
import { openApp, see, signIn } from './walk';

/** It may end what it shows of an app, and keep the rest. */
const onAndroid = Platform.OS === 'android' ? it : it.skip;

onAndroid('opens for who comes back, and follows the link that they come by', async () => {
  await signIn();
  await act(async () => void cleanup());
  const link = 'ruvoapp://open?+clicked_branch_link=true&$deeplink_path=paycards';
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link.replace('+', '%2B'));
  openApp();
  await see('Add a Gift Card');
  await waitFor(() => expect(screen.queryByLabelText('Ruvo is starting')).toBeNull());
});
