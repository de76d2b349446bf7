import { version } from '../package.json';
import sandbox from './sandbox.json';

/** The build settings of an app that talks to the sandbox at this host, such as "localhost:4100". */
export function sandboxSettings(host: string): Record<string, string> {
  const origin = `http://${host}`;
  return {
    ...sandbox,
    APP_VERSION: version,
    HTTP_SCHEME: 'http://',
    API_HOST: host,
    BFF_HOST: `${host}/mobile/api`,
    ANALYTICS_URL: `${origin}/sandbox/analytics`,
    FEEDBACK_FORM_URL: `${origin}/feedback-forms`,
    PUSH_MESSAGES_URL: `${origin}/sandbox/push`,
    APP_MAINTENANCE_STATUS_URL: `${origin}/maintenance-status`,
    NETWORK_CHECK_URL: `${origin}/generate_204`,
    AUTH_ZERO_DOMAIN: host,
    WEB_SITE_URL: `${origin}/web-site`,
    REWARDS_SITE_URL: `${origin}/rewards-site`,
    FOUNDATION_SITE_URL: `${origin}/foundation-site`,
    STATIC_CONTENT_URL: origin,
    GOOGLE_PLACES_API_URL: `${origin}/google/v1/places`,
    GOOGLE_PLACES_AUTO_COMPLETE_API_URL: `${origin}/google/maps/api/place`,
    GOOGLE_GEOCODE_API_URL: `${origin}/google/maps/api/geocode`,
    GOOGLE_ADDRESS_VALIDATION_API_URL: `${origin}/google/v1:validateAddress?key=`,
  };
}
