import { Bubble } from '#/common/faces/Bubble';
import { PageFooter } from '#/common/faces/PageFooter';
import { useNavigationPress } from '#/common/hooks/debounce';
import { Auth0Prompt } from '#/foundation/constants';

type OrderProps = { whyOff?: string; onStartOrder: () => void };

export const OrderFooter = ({ whyOff, onStartOrder }: OrderProps) => (
  <PageFooter main={{ text: 'Start Order', onPress: onStartOrder, testID: 'start_order_btn' }} whyOff={whyOff} />
);

/** Whoever isn't signed in can look at a store, but not order from it. */
export function SignInFooter({ onLogIn }: { onLogIn: (prompt: Auth0Prompt) => void }) {
  const logIn = useNavigationPress(onLogIn);
  return (
    <PageFooter
      main={{ text: 'Sign In', onPress: () => logIn(Auth0Prompt.LOGIN), testID: 'sign_in_btn' }}
      other={{ text: 'Create Account', onPress: () => logIn(Auth0Prompt.SIGNUP), testID: 'create_account_btn' }}
    >
      <Bubble text="Sign in to order from this store" />
    </PageFooter>
  );
}
