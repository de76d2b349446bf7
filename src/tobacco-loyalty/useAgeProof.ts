import type { Day } from '#/foundation/age';
import { VerificationStatus } from '#/foundation/constants';
import { getVerifyAgeUrlAction, updateIsAgeVerifiedAction } from '#/state/actions/account/ageVerification';
import { refuseAgeProofAction } from '#/state/actions/tobacco/ageProof';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getBirthdate } from '#/state/reducers/account/customer';

/** Lets the outside service look at the customer's papers. What it finds opens the rest at once. */
export function useAgeProof() {
  const dispatch = useAppDispatch();
  const customerID = useAppSelector(state => state.session.credentials.customerId);
  const known = useAppSelector(getBirthdate);
  return (birthdate: Day | undefined = known) =>
    dispatch(
      getVerifyAgeUrlAction({
        isLoggedIn: true,
        customerID,
        birthdate,
        updateVerificationStatus: status =>
          dispatch(status === VerificationStatus.PASS ? updateIsAgeVerifiedAction(true) : refuseAgeProofAction()),
      }),
    );
}
