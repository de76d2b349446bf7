import { trackProfileMenuEdit, trackSettingScreenActivity } from '#/state/analytics/account';
import { trackWhenUserTapOnMenuButton } from '#/state/analytics/menu';
import { PROFILE_SCREEN, SETTING_SCREEN } from '#/state/analytics/vocabulary';

export type Setting = Parameters<typeof trackSettingScreenActivity>[0]['settings'];

export const hamburgerMenuAnalytics = (buttonName: string) => trackWhenUserTapOnMenuButton({ buttonName });
export const settingAnalytics = (settings: Setting) =>
  trackSettingScreenActivity({ app_screen_view: SETTING_SCREEN, settings });
export const profileAnalytic = (menu_item: 'edit_communication_preferences') =>
  trackProfileMenuEdit({ app_screen_view: PROFILE_SCREEN, menu_item });
