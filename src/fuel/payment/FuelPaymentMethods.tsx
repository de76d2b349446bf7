/*
 * Draws payment methods as rows under a common heading, either the single one that pays with a
 * link to change it, or all of them as a group of radio buttons. Both go through the same row,
 * which looks first whether the card is in trouble. If it is, the row can't be chosen and shows a
 * link that helps in place of what the caller wanted there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { WordLink } from '#/common/buttons/WordLink';
import { PayWayRow } from '#/common/cards/PayWayRow';
import { entryWay, getWayKey } from '#/common/cards/payWays';
import { ListCard } from '#/common/cells/ListCard';
import { callRuvoSupportDeepLink } from '#/common/stores/phoneCalls';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { PaymentMethodEntry } from '#/state/actions/pay/paymentMethod';
import { trackLinkListOption } from '#/state/analytics/payment';
import { useAppDispatch } from '#/state/hooks';
import { askToDelete, askToReload, needsReload } from './paymentMethods';

type RowProps = {
  method: PaymentMethodEntry;
  /** The page that it stands on, for the record. */
  screen: string;
  /** In place of the tick, where the card is in order. */
  aside?: ReactNode;
  /**
   * Left out by the tile with the single method, whose only way on is its link.
   */
  onPress?: () => void;
};

/** A card that can't pay shows what helps. */
function MethodRow({ method, screen, aside, onPress }: RowProps) {
  const dispatch = useAppDispatch();
  const way = entryWay(method);
  // The press is recorded before the question is asked, so it counts whatever the customer then
  // answers.
  const remove = () => {
    trackLinkListOption({
      app_screen_view: screen,
      component_container_label: 'credit card',
      component_label: 'delete',
    });
    dispatch(askToDelete(method));
  };
  // The order decides where several troubles meet: a card that is both expired and locked gets
  // DELETE, and one that is locked and in need of a reload gets CALL SUPPORT. A card in order
  // gives false.
  function findHelp() {
    if (method.isExpired) return { text: 'DELETE', onPress: remove };
    if (method.isLocked) return { text: 'CALL SUPPORT', onPress: callRuvoSupportDeepLink };
    return needsReload(method) && { text: 'RELOAD', onPress: () => dispatch(askToReload(method)) };
  }
  const help = findHelp();
  // An expired card, for example, is drawn as off, has no press handler and shows DELETE, even
  // where the caller passed `onPress` and CHANGE. Only without help do the caller's own two props
  // come through.
  return (
    <PayWayRow
      way={way}
      isChosen={method.isSelected}
      isOff={!!help}
      onPress={help ? undefined : onPress}
      aside={
        help ? (
          <WordLink containerStyle={styles.link} onPress={help.onPress}>
            {help.text}
          </WordLink>
        ) : (
          aside
        )
      }
    />
  );
}

/**
 * The group's label is tied to the role: the list passes "radiogroup" and gets both, the single
 * tile passes nothing and gets neither.
 */
const Section = ({ children, role }: Pick<ViewProps, 'children' | 'role'>) => (
  <View style={styles.section}>
    <Text style={textStyles.heading} accessibilityRole="header">
      Select a Payment Method:
    </Text>
    <ListCard role={role} accessibilityLabel={role && 'Payment Method'}>
      {children}
    </ListCard>
  </View>
);

type ChosenProps = Pick<RowProps, 'method' | 'screen'> & { onChange: () => void };

/** The one that pays, with the way to the others. */
export const SelectedPaymentMethodTile = ({ method, screen, onChange }: ChosenProps) => (
  <Section>
    <MethodRow
      method={method}
      screen={screen}
      aside={
        <WordLink containerStyle={styles.link} onPress={onChange} testID="change_fuel_payment_bttn">
          CHANGE
        </WordLink>
      }
    />
  </Section>
);

type ListProps = Pick<RowProps, 'screen'> & {
  paymentMethods: readonly PaymentMethodEntry[];
  /**
   * Gets the whole entry and not its key. What a choice means is up to the page: one puts it on
   * the order at once, the other waits for its button.
   */
  onChoose: (method: PaymentMethodEntry) => void;
};

/** All of them, to choose one. */
export const FuelAllPaymentMethodsListView = ({ paymentMethods, screen, onChoose }: ListProps) => (
  <Section role="radiogroup">
    {paymentMethods.map(method => (
      <MethodRow key={getWayKey(entryWay(method))} method={method} screen={screen} onPress={() => onChoose(method)} />
    ))}
  </Section>
);

const styles = StyleSheet.create({
  section: { gap: 10 },
  link: { paddingHorizontal: 16 },
});
