import { showAlert } from '#/platform/alert';
import { deletePushToken } from '#/platform/push';

/** For trying out what happens when the messaging service drops a phone. */
export async function invalidatePushToken() {
  try {
    await deletePushToken();
    showAlert(
      'Push Token Invalidated',
      'Close and reopen the app. The normal push registration flow should create a new token and send it to the server.',
    );
  } catch {
    showAlert('Push Token Test Failed', 'Unable to invalidate the push token. Please check logs and try again.');
  }
}
