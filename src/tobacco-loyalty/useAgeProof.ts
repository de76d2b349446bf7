import { VerificationStatus } from '#/foundation/constants';
import { getVerifyAgeUrlAction, updateIsAgeVerifiedAction } from '#/state/actions/account/ageVerification';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Lets the outside service look at the customer's papers; what it finds opens the offers at once. */
export function useAgeProof() {
  const dispatch = useAppDispatch();
  const customerID = useAppSelector(state => state.session.credentials?.customerId);
  return () =>
    dispatch(
      getVerifyAgeUrlAction({
        isLoggedIn: true,
        customerID,
        updateVerificationStatus: status => {
          if (status === VerificationStatus.PASS) dispatch(updateIsAgeVerifiedAction(true));
        },
      }),
    );
}
