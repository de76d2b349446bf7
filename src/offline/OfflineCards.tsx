import { FlowErrorBoundary } from '#/common/faces/FlowErrorBoundary';
import { CardCarousel } from '#/pay/my-cards/CardCarousel';
import { useHomeCards } from '#/pay/my-cards/useHomeCards';

export const OfflineCardsScreen = () => (
  <FlowErrorBoundary caughtIn="componentDidCatch" reportAs="offline-card-screen-error">
    <CardCarousel {...useHomeCards()} />
  </FlowErrorBoundary>
);
