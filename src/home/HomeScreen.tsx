import type { ScreenProps } from '../router/types';
import { useAppSelector } from '../state/hooks';
import { SignedInHome } from './SignedInHome';
import { SignedOutHome } from './SignedOutHome';

export function HomeScreen({ navigation }: ScreenProps) {
  const isSignedIn = useAppSelector(state => state.session.authorized);
  return isSignedIn ? <SignedInHome navigation={navigation} /> : <SignedOutHome navigation={navigation} />;
}
