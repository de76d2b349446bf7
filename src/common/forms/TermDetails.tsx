import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { useAppDispatch } from '#/state/hooks';
import { InlineLink } from '../buttons/InlineLink';
import { ageRestrictedTermsModal } from '../modal/sharedConfirmationModals';

/** How an age is verified, with the small print behind a link. */
export function TermDetails({ isOff = false }: { isOff?: boolean }) {
  const dispatch = useAppDispatch();
  return (
    <Text style={textStyles.small}>
      We use a third-party age verification service to verify your age. Must be age 21 or older. Certain products for
      delivery or offers may only be available in certain states. Restrictions apply.{' '}
      <InlineLink disabled={isOff} onPress={() => dispatch(ageRestrictedTermsModal)}>
        Term Details
      </InlineLink>
    </Text>
  );
}
