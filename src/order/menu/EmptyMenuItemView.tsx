/*
 * Draws one of two full-page faces for an empty list, picked by a single flag, each with a button
 * to the step that comes before it. Favorites are made from recent items, and recent items from
 * orders.
 */
import { PageFace } from '#/common/faces/PageFace';
import { Icon } from '#/common/pictures/Icon';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import { orderStart } from '#/state/actions/bag/ways';

/** Nothing ordered yet, or nothing saved of it. */
export const EmptyMenuItemView = ({
  navigation,
  isFromFavorites = false,
}: {
  navigation: Navigation;
  /**
   * A caller that leaves this out gets the page for recents.
   */
  isFromFavorites?: boolean;
}) =>
  isFromFavorites ? (
    <PageFace
      picture="heart"
      title={"You don't have any\nFavorites – yet!"}
      text={
        <Text>
          Tap the <Icon name="heart" size={16} /> next to a Recent{'\n'}item you love to save them{'\n'}here for easy
          reordering.
        </Text>
      }
      button={{
        text: 'Go to Recents',
        // Goes to the recents, since the heart that saves an item is found there.
        onPress: () => navigation.navigate(to('RecentItems')),
        testID: 'go_to_recents_bttn',
      }}
    />
  ) : (
    <PageFace
      picture="food"
      title={"You don't have any\nRecents – yet!"}
      text={'Place your first order in\nthe app and your recent\nitems will appear here.'}
      button={{
        text: 'Start Order',
        // The same target that the fulfilment banner uses for its change link.
        onPress: () => navigation.navigate(orderStart),
        testID: 'start_order_bttn',
      }}
    />
  );
