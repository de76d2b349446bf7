import { later } from '#/foundation/later';
import { PartBoundary } from '#/foundation/PartBoundary';
import { useAppSelector } from '#/state/hooks';

const outsideNews = later(() => import('./OutsideNews'))('OutsideNews');

type Props = { isWaiting?: boolean };

function News(props: Props) {
  const OutsideNews = outsideNews();
  return <OutsideNews {...props} />;
}

/**
 * Links and messages reach the customer on every screen: Home isn't always there to hear them, since a reset can leave it out.
 * `isWaiting`: what a link leads to can't be opened now, and is as soon as the customer is back.
 */
export function OutsideMonitor(props: Props) {
  const isStarting = useAppSelector(state => state.startUpAnimation.isLoading);
  return (
    !isStarting && (
      <PartBoundary>
        <News {...props} />
      </PartBoundary>
    )
  );
}
