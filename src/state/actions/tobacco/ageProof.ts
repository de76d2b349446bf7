export const REFUSE_AGE_PROOF = 'REFUSE_AGE_PROOF';

/** Not now, or not with success: nobody needs to wait for it any longer. */
export const refuseAgeProofAction = () => ({ type: REFUSE_AGE_PROOF }) as const;
