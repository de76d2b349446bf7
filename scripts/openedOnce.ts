import type { ExpoConfig } from 'expo/config';
import { withMainActivity } from 'expo/config-plugins';

const INTENT = 'android.content.Intent';
/** What `expo-web-browser` opens pages with, and where they lead once they are done. */
const PAGE = 'expo.modules.webbrowser.BrowserProxyActivity';
const WAY_BACK = 'ruvoapp://callback';

const ADDITIONS = {
  // Android hands over once more what first opened the app when it builds it anew.
  'super.onCreate(null)': `val isFromHistory = (intent.flags and ${INTENT}.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = ${INTENT}()
    super.onCreate(null)
    closeAnsweredPage(intent)`,
  // The link that has it built anew comes after that, and before anything of the app can hear it: the app asks for it later.
  'override fun onCreate(': `override fun onNewIntent(intent: ${INTENT}) {
    setIntent(intent)
    super.onNewIntent(intent)
    closeAnsweredPage(intent)
  }

  // A page that has led back stays open behind the app. Android would show it again in place of the next one.
  private fun closeAnsweredPage(link: ${INTENT}) {
    if (link.dataString?.startsWith("${WAY_BACK}") != true) return
    for (task in getSystemService(android.app.ActivityManager::class.java).appTasks) {
      try {
        if (task.taskInfo.baseIntent.component?.className == "${PAGE}") task.finishAndRemoveTask()
      } catch (gone: IllegalArgumentException) {
        // The customer has closed it.
      }
    }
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
