import { later } from '#/foundation/later';
import { PartBoundary } from '#/foundation/PartBoundary';
import { useAppSelector } from '#/state/hooks';

const outsideNews = later(() => import('#/home/outside/OutsideNews'))('OutsideNews');

function News() {
  const OutsideNews = outsideNews();
  return <OutsideNews />;
}

/** Links and messages reach the customer on every screen: Home isn't always there to hear them, since a reset can leave it out. */
export function OutsideMonitor() {
  const isReady = useAppSelector(({ session, startUpAnimation }) => session.authorized && !startUpAnimation.isLoading);
  return (
    isReady && (
      <PartBoundary>
        <News />
      </PartBoundary>
    )
  );
}
