import type { ScreenProps } from '../router/types';
import { BackButton } from './BackButton';
import { PageFace } from './PageFace';

/** Stands where a screen is still to come, and names its route. */
export const ComingScreen = ({ navigation }: ScreenProps) => (
  <PageFace picture="coffee" title="Coming soon" text={navigation.state.routeName} />
);
ComingScreen.navigationOptions = { title: 'Ruvo', headerLeft: <BackButton /> };
