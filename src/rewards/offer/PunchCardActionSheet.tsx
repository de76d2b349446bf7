import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideSheet, showSheet } from '#/common/actionSheet/BottomSheetProvider';
import { AlertModal } from '#/common/modal/AlertModal';
import { FuelStrip } from '#/common/offers/ExtraTile';
import { ExtraRedemption } from '#/common/offers/footers';
import { PictureFrame } from '#/common/offers/OfferPicture';
import { OfferSheet } from '#/common/offers/OfferSheet';
import { PunchTracker } from '#/common/offers/PunchTracker';
import { colors } from '#/foundation/colors';
import { RewardExtraDisclaimerType, RewardExtrasCategory } from '#/foundation/constants';
import { getBonusOfferUpdatedDateWithFormat } from '#/foundation/dateUtils';
import type { RewardExtra } from '#/state/actions/rewards/rewards';
import { trackPunchCardModalView, trackPunchCardScanRewardsCardInStoreTap } from '#/state/analytics/punchCards';
import { isInAppStoreExtrasReward, isInStoreExtrasReward } from '#/state/reducers/rewards/offerRules';
import { describeCard, describeShownCard } from '../punchCard';

const SHEET_ID = 'punch-card-details-sheet';

type Props = { rewardExtra: RewardExtra; onScanInStore?: () => void; onOrderInApp?: () => void };

const hide = () => hideSheet(SHEET_ID);

/** How far a punch card is, and where the next punch comes from. */
function PunchCardActionSheet({ rewardExtra, onScanInStore, onOrderInApp }: Props) {
  const [isReading, setIsReading] = useState(false);
  const { imageUrl, endDate, description, redemptionChannels } = rewardExtra;
  const trackView = useEffectEvent(() => trackPunchCardModalView(describeShownCard(rewardExtra)));
  useEffect(() => trackView(), []);

  const scanInStore = () => {
    trackPunchCardScanRewardsCardInStoreTap(describeCard(rewardExtra));
    hide();
    onScanInStore?.();
  };
  const orderInApp = () => {
    hide();
    onOrderInApp?.();
  };
  return (
    <>
      <OfferSheet
        ground={colors.everydayMintTeal}
        picture={
          <View>
            <PictureFrame url={imageUrl} />
            {rewardExtra.disclaimerType === RewardExtraDisclaimerType.FUEL && <FuelStrip />}
          </View>
        }
        title={rewardExtra.extrasDisplayName}
        description={rewardExtra.extrasOverlayDescription}
        notes={[endDate && `Complete by ${getBonusOfferUpdatedDateWithFormat(endDate, 'M/D/YY')}`]}
        tracker={
          <PunchTracker
            totalPunches={rewardExtra.totalPunchesCount}
            completedPunches={rewardExtra.currentPunchesCount}
            itemSize={33}
            itemSpacing={15}
            rowSpacing={12}
            color={colors.everydayTeal}
            containerStyle={styles.punches}
          />
        }
        disclaimer={description}
        onSeeMore={() => setIsReading(true)}
        onClose={hide}
      >
        <ExtraRedemption
          onScanInStore={isInStoreExtrasReward(redemptionChannels) ? scanInStore : undefined}
          onOrderInApp={isInAppStoreExtrasReward(redemptionChannels) ? orderInApp : undefined}
          isForFuel={rewardExtra.extrasCategory === RewardExtrasCategory.FUEL}
        />
      </OfferSheet>
      <AlertModal visible={isReading} message={description ?? ''} onClose={() => setIsReading(false)} />
    </>
  );
}

export const openPunchCardSheet = (card: Props) => showSheet(SHEET_ID, <PunchCardActionSheet {...card} />);

const styles = StyleSheet.create({ punches: { marginTop: 8, alignItems: 'center' } });
