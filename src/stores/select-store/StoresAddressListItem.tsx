import { memo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useShrinkAnimation } from '#/common/buttons/shrinkOnPress';
import { cardStyles } from '#/common/cells/cardStyles';
import { useButtonPress } from '#/common/hooks/debounce';
import { useAtOnce } from '#/common/hooks/useAtOnce';
import { Icon, type IconName } from '#/common/pictures/Icon';
import { Picture } from '#/common/pictures/Picture';
import { StoreWay } from '#/common/stores/StoreWay';
import { storeLabel } from '#/common/stores/storeLabel';
import { toStartCase } from '#/common/stores/storeTexts';
import { cityLine } from '#/foundation/cityLine';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { getStoreHours } from '#/foundation/storeHours';
import { Text } from '#/foundation/Text';
import type { Store } from '#/state/actions/stores/stores';
import { headline } from '../storeTexts';
import { StoreTags } from './StoreTags';
import { getStoreStatus } from './storeStatus';

type Props = {
  store: Store;
  /** In miles. */
  distance?: number;
  isFavorite: boolean;
  /** The gateway is being told of a change that the customer made. */
  isSaving: boolean;
  /** Can be chosen; the others are dimmed, and only their small buttons work. */
  isAvailable: boolean;
  isSelectStoreList: boolean;
  isLoggedIn: boolean;
  shouldShowStoreNumber: boolean;
  onPress: (store: Store) => void;
  onToggleFavorite: (store: Store) => void;
  onDirectionPress: (store: Store) => void;
  testID: string;
};

type ActionProps = { name: string; icon: IconName; isFilled?: boolean; onPress: () => void };

const Action = ({ name, icon, isFilled, onPress }: ActionProps) => (
  <Pressable style={styles.action} accessibilityRole="button" accessibilityLabel={name} onPress={onPress}>
    <Icon name={icon} size={22} color={colors.red} isFilled={isFilled} />
  </Pressable>
);

const Status = ({ texts }: { texts: readonly string[] }) => (
  <View style={styles.status}>
    <Icon name="warning" size={16} color={colors.red} />
    <Text style={styles.statusText}>{texts.join(' · ')}</Text>
  </View>
);

/** One store of a list. The small buttons stand beside the large one, since a button can't hold others. */
export const StoresAddressListItem = memo(function StoresAddressListItem(props: Props) {
  const { store, distance, isFavorite, isSaving, isAvailable, isLoggedIn, shouldShowStoreNumber } = props;
  const { address, locationDescription } = store;
  const { scaleStyle, onPressIn, onPressOut, arrowTintColor } = useShrinkAnimation(isAvailable);
  const press = useButtonPress(() => props.onPress(store));
  const heart = useAtOnce({ value: isFavorite, isSaving, save: () => props.onToggleFavorite(store) });
  const pressHeart = useButtonPress(() => heart.choose(!heart.shown));

  const hours = getStoreHours(store, 'hA', 'OPEN 24/7');
  const title = headline(hours, shouldShowStoreNumber ? storeLabel(store.storeNumber) : '');
  const hasWay = distance !== undefined || !!locationDescription;
  const status = getStoreStatus(props);

  return (
    <Animated.View style={[cardStyles.container, styles.card, scaleStyle]}>
      <Pressable
        style={styles.body}
        accessibilityRole="button"
        disabled={!isAvailable}
        onPress={press}
        onPressIn={onPressIn}
        onPressOut={onPressOut}
        testID={getTestID(props.testID)}
      >
        <View style={styles.facts}>
          <View style={!isAvailable && styles.dimmed}>
            {title !== '' && (
              <Text style={styles.title} numberOfLines={1}>
                {title}
              </Text>
            )}
            <Text style={styles.street}>{toStartCase(address?.address)}</Text>
            <Text style={styles.city}>{cityLine({ ...address, city: toStartCase(address?.city) })}</Text>
            <StoreWay distance={distance} hint={locationDescription} />
            <StoreTags store={store} />
          </View>
          {status.length > 0 && <Status texts={status} />}
        </View>
        <Picture source="next" size={20} tint={arrowTintColor} />
      </Pressable>
      <View style={!isAvailable && styles.dimmed}>
        {isLoggedIn && (
          <Action
            name={heart.shown ? 'Remove from favorites' : 'Add to favorites'}
            icon="heart"
            isFilled={heart.shown}
            onPress={pressHeart}
          />
        )}
        {(hasWay || !isLoggedIn) && (
          <Action name="Directions" icon="directions" onPress={() => props.onDirectionPress(store)} />
        )}
      </View>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  // Screen readers tell the store before what can be done with it.
  card: {
    flexDirection: 'row-reverse',
    marginHorizontal: sideMargin,
    borderRadius: cardRadius,
    backgroundColor: colors.white,
  },
  dimmed: { opacity: 0.4 },
  action: { width: 48, height: 46, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 14, paddingRight: 12 },
  facts: { flex: 1, marginRight: 8 },
  title: { ...textStyles.small, ...font(Weights.SemiBold) },
  street: { ...textStyles.heading, marginTop: 2 },
  city: textStyles.body,
  status: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 10 },
  statusText: {
    ...textStyles.small,
    ...font(Weights.SemiBold),
    flexShrink: 1,
    color: colors.red,
    textTransform: 'uppercase',
  },
});
