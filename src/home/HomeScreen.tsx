import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { later } from '#/foundation/later';
import { PartBoundary } from '#/foundation/PartBoundary';
import type { ScreenProps } from '#/router/types';
import { useAppSelector } from '#/state/hooks';
import { SignedOutHome } from './SignedOutHome';

const signedInPart = later(() => import('./SignedInHome'));
const signedInHome = signedInPart('SignedInHome');
export const fetchSignedInHome = signedInPart.fetch;

function SignedIn(props: ScreenProps) {
  const SignedInHome = signedInHome();
  return <SignedInHome {...props} />;
}

const homeUpkeep = later(() => import('./upkeep/HomeUpkeep'))('HomeUpkeep');

function Upkeep(props: ScreenProps) {
  const HomeUpkeep = homeUpkeep();
  return <HomeUpkeep {...props} />;
}

export function HomeScreen({ navigation }: ScreenProps) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  const isStarting = useAppSelector(state => state.startUpAnimation.isLoading);
  return (
    <FlowErrorBoundary caughtIn="componentDidCatch" reportAs="home-screen-error">
      {isSignedIn ? (
        <PartBoundary fallback={<LoadingIndicator isLoading />}>
          <SignedIn navigation={navigation} />
        </PartBoundary>
      ) : (
        <SignedOutHome navigation={navigation} />
      )}
      {!isStarting && (
        <PartBoundary>
          <Upkeep navigation={navigation} />
        </PartBoundary>
      )}
    </FlowErrorBoundary>
  );
}
