import type { RouteEntry } from '#/router/types';
import { BackButton } from '../buttons/BackButton';
import { LogoTitle } from '../headers/LogoTitle';
import { PageFace } from './PageFace';

/** Stands where a screen is still to come. */
export const ComingScreen = () => (
  <PageFace picture="coffee" title="Coming soon" text="We’re still working on this part of the app." />
);
ComingScreen.navigationOptions = { headerTitle: <LogoTitle />, headerLeft: <BackButton /> };

/** A place that others lead to already. */
export const comingRoute = (path?: string): RouteEntry => ({ screen: () => ComingScreen, path });
