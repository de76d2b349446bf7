import Constants from 'expo-constants';

export type BuildSettings = Readonly<Record<string, string | undefined>>;

/** What the build supplied, by name. */
export const buildSettings: BuildSettings = Constants.expoConfig?.extra?.settings ?? {};
