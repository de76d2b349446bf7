import { later } from '#/foundation/later';
import { PartBoundary } from '#/foundation/PartBoundary';
import { useAppSelector } from '#/state/hooks';

const outsideNews = later(() => import('./OutsideNews'))('OutsideNews');

function News() {
  const OutsideNews = outsideNews();
  return <OutsideNews />;
}

/** Links and messages reach the customer on every screen: Home isn't always there to hear them, since a reset can leave it out. */
export function OutsideMonitor() {
  const isStarting = useAppSelector(state => state.startUpAnimation.isLoading);
  return (
    !isStarting && (
      <PartBoundary>
        <News />
      </PartBoundary>
    )
  );
}
