import { StyleSheet, View } from 'react-native';
import { useNavigationPress } from '../../common/debounce';
import { OutlinedButton } from '../../common/OutlinedButton';
import { PanelButton } from '../../common/PanelButton';
import { colors } from '../../foundation/colors';
import { Auth0Prompt } from '../../foundation/constants';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { PageFooter } from '../PageFooter';

type OrderProps = { canOrder: boolean; onStartOrder: () => void };

export const OrderFooter = ({ canOrder, onStartOrder }: OrderProps) => (
  <PageFooter>
    <PanelButton onPress={onStartOrder} disabled={!canOrder} testID="start_order_btn">
      Start Order
    </PanelButton>
  </PageFooter>
);

/** Whoever isn't signed in can look at a store, but not order from it. */
export function SignInFooter({ onLogIn }: { onLogIn: (prompt: Auth0Prompt) => void }) {
  const logIn = useNavigationPress(onLogIn);
  return (
    <PageFooter>
      <View style={styles.bubble}>
        <Text style={styles.invitation}>Sign in to order from this store</Text>
        <View style={styles.tip} />
      </View>
      <View style={styles.row}>
        <OutlinedButton style={styles.half} onPress={() => logIn(Auth0Prompt.SIGNUP)} testID="create_account_btn">
          Create Account
        </OutlinedButton>
        <PanelButton style={styles.half} onPress={() => logIn(Auth0Prompt.LOGIN)} testID="sign_in_btn">
          Sign In
        </PanelButton>
      </View>
    </PageFooter>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  bubble: {
    alignSelf: 'center',
    marginTop: 2,
    marginBottom: 14,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 18,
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
  invitation: { ...font(Weights.Medium), fontSize: 15, lineHeight: 20, color: colors.heavyMetal },
});
