import { View } from 'react-native';
import { ExtrasRow } from '#/common/offers/ExtrasRow';
import { ExtraTile } from '#/common/offers/ExtraTile';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { OffersHeading, toolTipMemberInfo } from '#/common/offers/OffersHeading';
import { getRewardsExtrasHeaderAndSubheaderStyles } from '#/common/offers/tileRules';
import { isVeratadVerified } from '#/foundation/commonUtils';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { extrasOfferDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const NO_RESTRICTED_EXTRAS = 'No Age Restricted Member Extras\navailable at this time. Check back soon!';
const NO_EXTRAS = 'No extras at this time. Check back soon!';

/** What members get without an offer, as far as it is for adults. */
export function TobaccoExtras() {
  const dispatch = useAppDispatch();
  const extras = useAppSelector(state => state.tobaccoLoyalty.tobaccoRewardExtras);
  const isProved = useAppSelector(state => isVeratadVerified(state.customer.verificationCategory));
  const open = (extra: RewardExtra) =>
    dispatch(extrasOfferDetailsActionSheetModalAction({ rewardExtra: { ...extra, isAgeRestrictred: true } }));
  return (
    <View>
      <OffersHeading title="Member Extras" info={toolTipMemberInfo} count={extras.length} />
      {extras.length === 0 ? (
        <NoOffersBox text={isProved ? NO_RESTRICTED_EXTRAS : NO_EXTRAS} />
      ) : (
        <ExtrasRow
          extras={extras}
          draw={extra => (
            <ExtraTile
              extra={extra}
              onPress={open}
              fonts={getRewardsExtrasHeaderAndSubheaderStyles(extra)}
              endText="Valid thru"
            />
          )}
        />
      )}
    </View>
  );
}
