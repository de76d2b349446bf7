import { StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { useNavigationPress } from '#/common/hooks/debounce';
import { colors } from '#/foundation/colors';
import { Auth0Prompt } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { NO_ORDERS_NOW } from '../storeTexts';

type OrderProps = { canOrder: boolean; onStartOrder: () => void };

export const OrderFooter = ({ canOrder, onStartOrder }: OrderProps) => (
  <PageFooter
    main={{ text: 'Start Order', onPress: onStartOrder, testID: 'start_order_btn' }}
    whyOff={!canOrder && NO_ORDERS_NOW}
  />
);

/** Whoever isn't signed in can look at a store, but not order from it. */
export function SignInFooter({ onLogIn }: { onLogIn: (prompt: Auth0Prompt) => void }) {
  const logIn = useNavigationPress(onLogIn);
  return (
    <PageFooter
      main={{ text: 'Sign In', onPress: () => logIn(Auth0Prompt.LOGIN), testID: 'sign_in_btn' }}
      other={{ text: 'Create Account', onPress: () => logIn(Auth0Prompt.SIGNUP), testID: 'create_account_btn' }}
    >
      <View style={styles.bubble}>
        <Text style={styles.invitation}>Sign in to order from this store</Text>
        <View style={styles.tip} />
      </View>
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'center',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: pillRadius,
    backgroundColor: colors.faintPink,
  },
  tip: {
    position: 'absolute',
    bottom: -5,
    left: '50%',
    width: 12,
    height: 12,
    marginLeft: -6,
    transform: [{ rotate: '45deg' }],
    backgroundColor: colors.faintPink,
  },
  invitation: { ...textStyles.body, ...font(Weights.Medium) },
});
