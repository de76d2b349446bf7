/*
 * Lists what the customer can ask for and sends each tap on to the route that the chosen entry
 * names. The screen serves two steps: without reasons in its params it shows the kinds of help
 * from the current order, and with them it shows those reasons. The order's id, date and number
 * travel from step to step in the params, which getNextParams puts together for the next screen.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { ListCard } from '#/common/cells/ListCard';
import { PageArea } from '#/common/faces/PageArea';
import { useOnce } from '#/common/hooks/useOnce';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { ORDER_HELP_NAVIGATION, ORDER_HELP_PRODUCT_LIST_NAVIGATION } from '#/foundation/constants';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import type { OrderHelpRequestType, RefundReason } from '#/state/actions/bag/orderRecord';
import { trackComponentView } from '#/state/analytics/interactions';
import { EventHeaderTags, ORDER_HELP, ORDER_HELP_FORM, ORDER_HELP_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import { HelpHeading, orderHelpHeader } from './HelpHeading';
import { getHelpParams, type HelpParams } from './helpParams';

/**
 * One list shows both, so a row may rely on what they share: an id, a title, an action and a key.
 */
type HelpType = OrderHelpRequestType | RefundReason;

/** The picker of items reads the order itself. */
function getNextParams(type: HelpType, { orderId, orderDate, transactionIdToDisplay }: HelpParams): HelpParams {
  // Picked one by one, so that the reasons and the title of this step don't leak into the next
  // one. A leftover list of reasons would otherwise go along with the category.
  const order = { orderId, orderDate, transactionIdToDisplay };
  // The order's details are left out here, because that screen takes the id, number and date from
  // the current order in the state.
  if (type.action === ORDER_HELP_PRODUCT_LIST_NAVIGATION) return { selectedCategory: type };
  // Two kinds of entry end here: those that lead to another screen, and those without reasons of
  // their own. The test with "in" also tells the compiler that the line below the block has an
  // entry with refundRequestTypes.
  if (type.action !== ORDER_HELP_NAVIGATION || !('refundRequestTypes' in type)) {
    return { ...order, selectedCategory: type };
  }
  // This opens the same screen once more, now with reasons. The title becomes its heading in place
  // of the general question. No category is set yet: the reason tapped there becomes the
  // selectedCategory.
  return { ...order, refundRequestTypes: type.refundRequestTypes, requestTypeTitle: type.requestTypeTitle };
}

/**
 * The whole row is the button, and the style function gives it a grey ground for as long as it is
 * pressed.
 */
const HelpRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    accessibilityRole="button"
    onPress={onPress}
  >
    <Text style={styles.label}>{title}</Text>
    <Icon name="next" size={20} color={colors.boulder} />
  </Pressable>
);

/** The kinds of help that an order allows, and after "refund" the reasons for one. */
export function OrderHelpScreen({ navigation }: ScreenProps) {
  const { currentOrder: order, isLoading } = useAppSelector(state => state.currentOrder);
  // An order without help data gives an empty list, and the page then shows a sentence instead of
  // rows.
  const allowed = order.orderHelp?.allowedHelpRequestType ?? [];
  const params = getHelpParams(navigation);
  const reasons = params.refundRequestTypes ?? [];
  // An empty list of reasons counts like a missing one. With two reasons in the params there are
  // two rows; with none, the rows are the kinds that the order allows.
  const types: readonly HelpType[] = reasons.length > 0 ? reasons : allowed;

  // Reports the form under the title of the first kind allowed, or an empty text when the order
  // allows none.
  useOnce(() =>
    trackComponentView({
      app_screen_view: ORDER_HELP_SCREEN,
      custom_screen_name: ORDER_HELP_FORM,
      component_type: EventHeaderTags.FORM,
      component_label: ORDER_HELP,
      component_value: allowed[0]?.requestTypeTitle ?? '',
    }),
  );
  // Closes the keyboard as the page is about to leave, so that it doesn't stay open over the next
  // one.
  useNavigationEvent(navigation, 'willBlur', dismissKeyboard);

  return (
    <PageArea isLoading={isLoading}>
      <ScrollView contentContainerStyle={styles.page}>
        <HelpHeading
          title={params.requestTypeTitle ?? 'What do you need help with?'}
          number={params.transactionIdToDisplay}
          date={params.orderDate}
        />
        {types.length > 0 ? (
          <ListCard>
            {types.map(type => (
              <HelpRow
                key={type.requestTypeId}
                title={type.requestTypeTitle ?? ''}
                onPress={() =>
                  navigation.navigate({
                    routeName: type.action,
                    key: type.key,
                    params: getNextParams(type, params),
                  })
                }
              />
            ))}
          </ListCard>
        ) : (
          <Text style={textStyles.body}>We can’t take requests for this order right now.</Text>
        )}
      </ScrollView>
    </PageArea>
  );
}

OrderHelpScreen.navigationOptions = orderHelpHeader;

const styles = StyleSheet.create({
  page: { gap: 20, padding: sideMargin },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  label: { ...textStyles.body, flex: 1 },
});
