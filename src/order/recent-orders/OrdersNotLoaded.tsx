import { PageFace } from '#/common/faces/PageFace';

/** Not the same as having none. */
export const OrdersNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <PageFace
    picture="warning"
    title="We couldn’t load your orders"
    text="They are safe with us. Please try again in a moment."
    button={{ text: 'Try Again', onPress: onRetry, testID: 'try_again_bttn' }}
  />
);
