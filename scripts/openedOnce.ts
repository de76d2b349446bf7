import type { ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';

const INTENT = 'android.content.Intent';

const ADDITIONS = {
  // Android hands over once more what first opened the app when it builds it anew.
  'super.onCreate(null)': `val isFromHistory = (intent.flags and ${INTENT}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = ${INTENT}()
    super.onCreate(null)`,
  // The link that has it built anew comes after that, and before anything of the app can hear it: the app asks for it later.
  'override fun onCreate(': `override fun onNewIntent(intent: ${INTENT}) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onCreate(`,
};

/** A link or message that opens an Android app is followed once, also when the phone has ended the app meanwhile. */
export const withLinksFollowedOnce = (config: ExpoConfig) =>
  withMainActivity(config, activity => {
    for (const [place, addition] of Object.entries(ADDITIONS)) {
      const { contents } = activity.modResults;
      if (!contents.includes(place)) throw new Error(`MainActivity has no ${place}`);
      if (!contents.includes(addition)) activity.modResults.contents = contents.replace(place, addition);
    }
    return activity;
  });
