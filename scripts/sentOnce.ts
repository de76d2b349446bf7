import { copyFile, mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withDangerousMod, withMainApplication } from 'expo/config-plugins';

const FILE = 'SentOnce.java';
const START = 'loadReactNative(this)';
const USE = 'com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(SentOnce())';

const withClass = (config: ExpoConfig) =>
  withDangerousMod(config, [
    'android',
    async project => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const folder = join(platformProjectRoot, 'app/src/main/java/com/ruvo/app');
      await mkdir(folder, { recursive: true });
      await copyFile(join(projectRoot, 'scripts', FILE), join(folder, FILE));
      return project;
    },
  ]);

/** Keeps Android from repeating requests by itself: one may be a payment. */
export const withRequestsSentOnce = (config: ExpoConfig) =>
  withMainApplication(withClass(config), app => {
    const { contents } = app.modResults;
    if (!contents.includes(START)) throw new Error(`MainApplication has no ${START}`);
    if (!contents.includes(USE)) app.modResults.contents = contents.replace(START, `${USE}\n    ${START}`);
    return app;
  });
