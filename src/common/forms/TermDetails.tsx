import { StyleSheet } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppDispatch } from '#/state/hooks';
import { ageRestrictedTermsModal } from '../modal/sharedConfirmationModals';

/** How an age is verified, with the small print behind a link. */
export function TermDetails({ isOff = false }: { isOff?: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <Text style={styles.note}>
      We use a third-party age verification service to verify your age. Must be age 21 or older. Certain products for
      delivery or offers may only be available in certain states. Restrictions apply.{' '}
      <Text
        style={styles.link}
        accessibilityRole="link"
        disabled={isOff}
        onPress={() => dispatch(ageRestrictedTermsModal)}
      >
        Term Details
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  note: textStyles.small,
  link: { ...font(Weights.Bold), textDecorationLine: 'underline' },
});
