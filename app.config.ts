import 'tsx/cjs'; // lets this file import the app's own TypeScript
import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withInfoPlist } from 'expo/config-plugins';
import { version } from './package.json';
import { iosFonts, withIosFonts } from './scripts/iosFonts';
import { withLinksFollowedOnce } from './scripts/openedOnce';
import { readSettings, withKeptSettings } from './scripts/phoneSettings';
import { withRequestsSentOnce } from './scripts/sentOnce';

const { RUVO_SETTINGS_FILE, RUVO_GOOGLE_SERVICES_FILE } = process.env;
const settings = readSettings();

const RED = '#bd2c33';
const LOCATION_USE = 'Ruvo uses your location to find stores near you and to notice when you arrive for pickup.';
const TRACKING_USE = 'With it Ruvo shows you more of what you like, and less of what you don’t.';
// A web page may ask for a photo or a video, and lets its pictures be kept. An iPhone ends an app that gives no reason for it.
const CAMERA_USE = 'With it you take the photos and videos that you send to Ruvo, such as a picture of a receipt.';
const MICROPHONE_USE = 'Ruvo uses the microphone for the sound of the videos that you send.';
const PICTURES_USE = 'With it you keep pictures from Ruvo’s web pages among your photos.';
// Apple takes no app without a reason for all that the packages in it could ask for.
const NO_USE = 'Ruvo doesn’t ask for this. One of the packages that it is built of could.';

/** What packages ask of Android for deeds that this app leaves alone. */
const UNUSED_PERMISSIONS = [
  'android.permission.FOREGROUND_SERVICE',
  'android.permission.FOREGROUND_SERVICE_LOCATION',
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.WRITE_EXTERNAL_STORAGE',
  'android.permission.WRITE_SETTINGS',
  'com.google.android.gms.permission.AD_ID',
];

const config: ExpoConfig = {
  name: 'Ruvo',
  slug: 'ruvo',
  version,
  scheme: 'ruvoapp',
  icon: './src/images/app/icon.png',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  primaryColor: RED,
  ios: {
    // Developers' pages are in the builds of this name alone.
    bundleIdentifier: RUVO_SETTINGS_FILE ? 'com.ruvo.app' : 'com.ruvo.app-dev',
    buildNumber: settings.BUILD_NUMBER,
    infoPlist: {
      LSApplicationQueriesSchemes: ['comgooglemaps', 'waze', 'message', 'googlegmail', 'ms-outlook'],
      NSCameraUsageDescription: CAMERA_USE,
      NSMicrophoneUsageDescription: MICROPHONE_USE,
      NSPhotoLibraryAddUsageDescription: PICTURES_USE,
      NSPhotoLibraryUsageDescription: NO_USE,
      NSAppTransportSecurity: { NSAllowsLocalNetworking: true },
      // Over the red launch picture. The app chooses for its pages.
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    package: 'com.ruvo.app',
    versionCode: Number(settings.BUILD_NUMBER),
    blockedPermissions: UNUSED_PERMISSIONS,
    // What the messaging service knows the app by. Without it no message comes.
    googleServicesFile: RUVO_GOOGLE_SERVICES_FILE,
    adaptiveIcon: { foregroundImage: './src/images/app/androidIcon.png', backgroundColor: RED },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/images/app/icon.png' },
  plugins: [
    // The start animation has the name at the same place.
    ['expo-splash-screen', { backgroundColor: RED, image: './src/images/app/splash.png', imageWidth: 192 }],
    // Apple starts no app without it.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_USE,
        locationAlwaysAndWhenInUsePermission: LOCATION_USE,
        locationAlwaysPermission: LOCATION_USE,
        motionUsagePermission: NO_USE,
        isAndroidBackgroundLocationEnabled: true,
        isAndroidForegroundServiceEnabled: false,
        isIosBackgroundLocationEnabled: true,
      },
    ],
    [
      'expo-notifications',
      { icon: './src/images/app/messageIcon.png', color: RED, enableBackgroundRemoteNotifications: true },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: TRACKING_USE }],
    ['expo-live-activity', { enablePushNotifications: true }],
    ['expo-secure-store', { faceIDPermission: false }],
    ['react-native-maps', { androidGoogleMapsApiKey: settings.GOOGLE_PLACES_API_KEY }],
    ['expo-font', { ios: { fonts: iosFonts } }],
    'expo-image',
    'expo-system-ui',
    'expo-web-browser',
    '@react-native-community/datetimepicker',
  ],
  extra: { settings },
  // A browser finds the app under /app/; the root shows it in a phone.
  experiments: { baseUrl: '/app' },
};

/** Android admits to having an app only where the manifest asks for its links. */
const LINKS_TO_ASK_FOR = ['geo', 'tel', 'waze'];

/** A web page may ask for a photo. To take one itself the app would need a permission, which the phone's camera has. */
const CAMERA_TO_ASK_FOR = { action: [{ $: { 'android:name': 'android.media.action.IMAGE_CAPTURE' } }] };

/** The app always stands upright. Without this Android 16 would turn it on unfolded phones. */
const STANDS_UPRIGHT = {
  $: { 'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY', 'android:value': 'true' },
};

/** A package that runs tasks asks for every kind of them; this app fetches nothing while it is closed. */
const withUsedModes = (given: ExpoConfig) =>
  withInfoPlist(given, ios => {
    ios.modResults.UIBackgroundModes = ios.modResults.UIBackgroundModes?.filter(mode => mode !== 'fetch');
    return ios;
  });

const given = withKeptSettings(withIosFonts(withLinksFollowedOnce(withRequestsSentOnce(config))));

export default withAndroidManifest(withUsedModes(given), android => {
  const { manifest } = android.modResults;
  const links = LINKS_TO_ASK_FOR.map(scheme => ({
    action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
    data: [{ $: { 'android:scheme': scheme } }],
  }));
  // Android's tools may refuse a second list beside the one that is there.
  const [{ intent = [], ...others } = {}] = manifest.queries;
  manifest.queries = [{ ...others, intent: [...intent, ...links, CAMERA_TO_ASK_FOR] }];
  Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults), { property: [STANDS_UPRIGHT] });
  return android;
});
