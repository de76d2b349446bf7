import { PageFace } from '#/common/faces/PageFace';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { Text } from '#/foundation/Text';

const heartHint = (
  <Text>
    Tap the <Icon name="heart" size={16} color={colors.red} /> next to Stores you frequent to save them here.
  </Text>
);

type Props = { isFromFavorites: boolean; onButtonPress: () => void };

export function EmptyStoresListView({ isFromFavorites, onButtonPress }: Props) {
  const button = isFromFavorites ? 'View All Stores' : 'Start Order';
  return (
    <PageFace
      picture={isFromFavorites ? 'heart' : 'store'}
      title={`You don't have any ${isFromFavorites ? 'Favorites' : 'Recents'} – yet!`}
      text={isFromFavorites ? heartHint : 'Place your first order in the app and your recent Store will appear here.'}
      button={{ text: button, onPress: onButtonPress, testID: button }}
    />
  );
}
