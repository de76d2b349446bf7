/*
 * Joins the site addresses from the config with fixed paths to give the links that the app opens.
 * Some entries are only names to look up in what the back end sends, while others are complete
 * addresses that can be opened as they are, so a caller must know which kind it holds. The
 * addresses are built when the module loads, and the shared ones are put together first because
 * the objects below use them.
 */
import { API_HOST, FOUNDATION_SITE_URL, HTTP_SCHEME, REWARDS_SITE_URL, WEB_SITE_URL } from '../config';

/**
 * Scheme and host are joined with nothing between them, so `HTTP_SCHEME` has to bring its own
 * separator, and the paths added below bring their leading slash.
 */
const GATEWAY = `${HTTP_SCHEME}${API_HOST}`;
/**
 * What follows the # is a fragment, which stays on the client and isn't sent to the server;
 * anything like a query would have to go before it.
 */
const REWARDS_TERMS = `${REWARDS_SITE_URL}/#terms`;
/**
 * Serves both the iOS and the Android entry of `MenuDefaultLink`, so a change here moves both. It
 * has its own version in the path, v4, apart from the v5 of the terms below.
 */
const FINANCIAL_INCENTIVE = `${GATEWAY}/v4/terms/privacypolicy.html#notice_of_financial_incentive`;

/** Names of the links that the back end sends; the last three are addresses themselves. */
export const ExternalLinks = {
  iOSPrivacyPolicy: 'externalPriPolIosPageLink',
  androidPrivacyPolicy: 'externalPriPolAndroidPageLink',
  iOSTermsAndConditions: 'externalTcIosPageLink',
  androidTermsAndConditions: 'externalTcAndroidPageLink',
  storedCredentialsLink: 'externalStoredCredentialAgreementPageLink',
  externalNoFinIncIosPageLink: 'externalNoFinIncIosPageLink',
  externalNoFinIncAndroidPageLink: 'externalNoFinIncAndroidPageLink',
  externalRewardPrgTnCAndroidPageLink: 'externalRewardPrgTnCAndroidPageLink',
  externalRewardPrgTnCIosPageLink: 'externalRewardPrgTnCIosPageLink',
  externalHowItWorks: 'externalHowItWorks',
  externalRuvoRewardsLink: REWARDS_TERMS,
  externalContactUsLink: `${WEB_SITE_URL}/iframe/contact`,
  externalSweepstakesLink: `${WEB_SITE_URL}/sweepstakes`,
} as const;

/** Where the app leads when the back end sends no link. */
export const MenuDefaultLink = {
  EXTERNAL_NUTRITIONAL_PAGELINK: `${WEB_SITE_URL}/fresh-food/nutrition-quality-food/nutrition#nutrition-information`,
  EXTERNAL_PRIPOL_ANDROID_PAGELINK: `${WEB_SITE_URL}/privacy`,
  EXTERNAL_PRIPOL_IOS_PAGELINK: `${WEB_SITE_URL}/privacy`,
  EXTERNAL_PRIPOL_PAGELINK: `${WEB_SITE_URL}/privacy`,
  EXTERNAL_TC_ANDROID_PAGELINK: `${WEB_SITE_URL}/mobileprivacyandroid`,
  EXTERNAL_TC_IOS_PAGELINK: `${WEB_SITE_URL}/mobileprivacyios`,
  EXTERNAL_FEEDBACK_PAGELINK: `${REWARDS_SITE_URL}/#contact`,
  EXTERNAL_HELP_PAGELINK: `${WEB_SITE_URL}/faqs#rewards`,
  EXTERNAL_PRIPOL_FINANCE_IOS_PAGELINK: FINANCIAL_INCENTIVE,
  EXTERNAL_PRIPOL_FINANCE_ANDROID_PAGELINK: FINANCIAL_INCENTIVE,
  EXTERNAL_REWARD_PRG_TNC_IOS_PAGELINK: REWARDS_TERMS,
  EXTERNAL_REWARD_PRG_TNC_ANDROID_PAGELINK: REWARDS_TERMS,
  EXTERNAL_STORED_CREDENTIAL_AGREEMENT_PAGELINK: `${WEB_SITE_URL}/stored-credential-consent-agreement`,
  EXTERNAL_RUVO_FOUNDATION_LINK: `${FOUNDATION_SITE_URL}/`,
} as const;

/**
 * The terms differ by platform, but one privacy policy serves both. The version stands twice in
 * these gateway paths, as v5 and as 4_0 in the page's name, so look at both when moving to newer
 * pages.
 */
export const DefaultInternalLinks = {
  appPrivacyPolicy: `${GATEWAY}/v5/terms/privacypolicy_4_0.html`,
  iOSTermsAndConditions: `${GATEWAY}/v5/terms/termsios_4_0.html`,
  androidTermsAndConditions: `${GATEWAY}/v5/terms/termsandroid_4_0.html`,
  ruvoCareer: `${WEB_SITE_URL}/careers`,
} as const;

export const LandingScreenLinks = { ABOUT_REWARDS_LINK: `${WEB_SITE_URL}/rewards-how-it-works` } as const;
