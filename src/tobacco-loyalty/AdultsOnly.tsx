import type { ReactNode } from 'react';
import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { resetTabBarAndNavigateToTabScreen } from '#/foundation/commonUtils';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Stands before every page of the programme. A link, a message or the phone's memory may lead to one, but only the gateway
 * says whether it is open to this customer.
 */
export function AdultsOnly({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(state => state.tobaccoLoyalty.isTobaccoOffersAccessible);
  const isAsking = useAppSelector(state => state.rewards.isLoading);
  if (isOpen) return children;
  return (
    <PageArea
      isLoading={isAsking}
      face={
        <PageFace
          picture="lock"
          title="These offers aren’t open to you"
          text="They are for adults who take part in the programme for them. You can join in your preferences."
          button={{
            text: 'Go to Rewards',
            onPress: () => dispatch(resetTabBarAndNavigateToTabScreen('Rewards', { instant: true })),
            testID: 'go_to_rewards_bttn',
          }}
        />
      }
    />
  );
}
