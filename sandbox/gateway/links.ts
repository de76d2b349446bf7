/** The pages of the chain's web site that the app opens, by the names under which it asks for them. */
const pages = {
  externalPriPolIosPageLink: 'privacy',
  externalPriPolAndroidPageLink: 'privacy',
  externalHelpPageLink: 'faqs',
  externalNutritionalPageLink: 'nutrition',
  externalFeedbackPageLink: 'contact',
  externalWelcomePageLink: 'welcome',
  externalTcIosPageLink: 'mobileprivacyios',
  externalTcAndroidPageLink: 'mobileprivacyandroid',
  externalStoredCredentialAgreementPageLink: 'stored-credential-consent-agreement',
  externalNoFinIncIosPageLink: 'privacy',
  externalNoFinIncAndroidPageLink: 'privacy',
  externalRewardPrgTnCAndroidPageLink: 'rewards-terms',
  externalRewardPrgTnCIosPageLink: 'rewards-terms',
  externalHowItWorks: 'rewards-how-it-works',
};

export const pageLinks = (origin: string) => ({
  homeAdspotImageUrl: `${origin}/images/coffee.png`,
  ...Object.fromEntries(Object.entries(pages).map(([name, page]) => [name, `${origin}/web-site/${page}`])),
});

/** What Home shows as long as there is no ad for it. */
export const defaultCampaign = (origin: string) => ({
  'default.campaign.image.url': `${origin}/images/posters/welcome.png`,
  'default.campaign.tap.url': `${origin}/web-site/welcome`,
});
