/*
 * Lets the customer tick lines of the current order and takes them along to the last step of the
 * form. The lines come from the state, and the reason for the refund comes from the route's
 * params. Ticks are kept in the screen as a list of lines, compared by the same key that tells the
 * rows apart. Next turns that list into the request's format and passes it on with the order's
 * details, and is off while nothing is ticked.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PageFooter } from '#/common/faces/PageFooter';
import { getLineKey } from '#/common/order/OrderBagItemCell';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { getPlaceholderImage, ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { colors } from '#/foundation/colors';
import { ORDER_HELP_STEP2_NAVIGATION } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import { cardRadius, gap, innerRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import type { OrderMenuItem } from '#/state/actions/bag/orderRecord';
import { useAppSelector } from '#/state/hooks';
import { HelpHeading, orderHelpHeader } from './HelpHeading';
import { getFormattedMenuItemsParam, listContents } from './helpItems';
import { getHelpParams, type HelpParams } from './helpParams';

/**
 * A line keeps no state of its own: the screen tells it whether it is ticked, and a press is
 * handed back up.
 */
type LineProps = { line: OrderMenuItem; isSelected: boolean; onPress: () => void };

/**
 * The whole line is one checkbox to a screen reader, named after the item. The tick at its end
 * shows the same isSelected that aria-checked tells.
 */
const Line = ({ line, isSelected, onPress }: LineProps) => (
  <Pressable
    style={styles.line}
    accessibilityRole="checkbox"
    accessibilityLabel={line.displayName ?? ''}
    aria-checked={isSelected}
    onPress={onPress}
  >
    <View style={styles.picture}>
      <ImageWithPlaceholder
        source={{ uri: line.imageName }}
        placeholderSource={getPlaceholderImage(line.imageName)}
        resizeMode="contain"
        customStyle={styles.image}
        imageStyle={styles.image}
      />
    </View>
    <View style={flex1}>
      <Text style={textStyles.heading}>{line.displayName}</Text>
      <Text style={textStyles.small}>{listContents(line).join(', ')}</Text>
      <Text style={styles.quantity}>quantity: {line.menuItemQuantity}</Text>
    </View>
    <CheckIcon isSelected={isSelected} />
  </Pressable>
);

/** Which items of the order a refund is about. */
export function OrderHelpProductListScreen({ navigation }: ScreenProps) {
  // The step before sends nothing about the order but the chosen category, so id, number and date
  // have to come from here, along with the lines.
  const { menuItems, orderId, transactionIdToDisplay, dateCreated } = useAppSelector(
    state => state.currentOrder.currentOrder,
  );
  /** As they were ticked. */
  const [selectedMenuItems, setSelectedMenuItems] = useState<readonly OrderMenuItem[]>([]);
  // The reason that was picked. Its texts make the heading and the question above the lines, and
  // it travels on unchanged with the items.
  const { selectedCategory } = getHelpParams(navigation);

  // Compared by key and not by object: when the order is loaded anew its lines are new objects,
  // and ticks would be lost if identity counted. Two lines with the same key would be ticked
  // together.
  const isSelected = (line: OrderMenuItem) => selectedMenuItems.some(one => getLineKey(one) === getLineKey(line));
  // Makes a new list each time, since React compares the state by reference and would miss a
  // change inside the old one. Ticking A and then B gives [A, B]; a second tap on A leaves [B],
  // and a third puts it at the end, [B, A].
  const toggle = (line: OrderMenuItem) =>
    setSelectedMenuItems(
      isSelected(line)
        ? selectedMenuItems.filter(one => getLineKey(one) !== getLineKey(line))
        : [...selectedMenuItems, line],
    );
  // The lines are formatted at this point and not while ticking, so the state holds whole lines
  // that can be compared by key. A null orderId is passed as undefined, and "satisfies" has the
  // compiler check the names and types of the params that the next step reads.
  const goOn = () =>
    navigation.navigate(
      to(ORDER_HELP_STEP2_NAVIGATION, {
        orderId: orderId ?? undefined,
        orderDate: dateCreated,
        transactionIdToDisplay,
        selectedCategory,
        refundRequestedMenuItem: getFormattedMenuItemsParam(selectedMenuItems),
      } satisfies HelpParams),
    );

  // The dividing line belongs to the top of a row and is left out for the first, so three items
  // have two lines between them and none at the edges of the card.
  return (
    <View style={flex1}>
      <ScrollView style={flex1} contentContainerStyle={styles.page}>
        <HelpHeading title={selectedCategory?.requestTypeTitle} number={transactionIdToDisplay} date={dateCreated} />
        <Text style={textStyles.heading}>{selectedCategory?.requestReasonTitle}</Text>
        <View style={styles.card}>
          {menuItems.map((line, place) => (
            <View key={getLineKey(line)} style={place > 0 && styles.next}>
              <Line line={line} isSelected={isSelected(line)} onPress={() => toggle(line)} />
            </View>
          ))}
        </View>
      </ScrollView>
      <PageFooter
        main={{ text: 'Next', onPress: goOn, testID: 'next_bttn' }}
        whyOff={selectedMenuItems.length === 0 && 'Choose at least one item.'}
      />
    </View>
  );
}

OrderHelpProductListScreen.navigationOptions = orderHelpHeader;

/** In the shape that the pictures of food have. */
const PICTURE = { width: 56, height: 35 };

/**
 * The frame and the image share one size. The frame rounds the corners, and needs its hidden
 * overflow to cut the picture to them.
 */
const styles = StyleSheet.create({
  page: { gap: 20, padding: sideMargin },
  card: { paddingHorizontal: 16, borderRadius: cardRadius, backgroundColor: colors.white },
  next: { borderTopWidth: 1, borderTopColor: colors.separator },
  line: { flexDirection: 'row', alignItems: 'center', gap, paddingVertical: 14 },
  picture: { ...PICTURE, borderRadius: innerRadius, overflow: 'hidden' },
  image: PICTURE,
  quantity: { ...textStyles.caption, marginTop: 4, textTransform: 'uppercase' },
});
