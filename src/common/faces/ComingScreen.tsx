import { BackButton } from '../buttons/BackButton';
import { LogoTitle } from '../headers/LogoTitle';
import { PageFace } from './PageFace';

/** Stands where a screen is still to come. */
export const ComingScreen = () => (
  <PageFace picture="coffee" title="Coming soon" text="We’re still working on this part of the app." />
);
ComingScreen.navigationOptions = { headerTitle: <LogoTitle />, headerLeft: <BackButton /> };
