/*
 * Tells the customer that an address can't be delivered to, either because it is out of range or
 * because delivery is unavailable at the moment. Both screens read the error that the address
 * search left in the store, put its message into lines and hand it to one shared page. That page
 * offers a way back to the address and a button that restarts the order, and each screen passes
 * its own tracking for the restart.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import type { IconName } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { trackAddressNotInRangeRestartOrder, trackDeliveryUnavailableRestartOrder } from '#/state/analytics/delivery';
import { useAppSelector } from '#/state/hooks';

/**
 * Everything taken from the error is optional, since the store may hold none; the page then still
 * draws, with an empty title.
 */
type Props = {
  navigation: Navigation;
  picture: IconName;
  title?: string;
  text?: string;
  note?: string;
  trackRestart: () => void;
};

/** Why nothing can be brought there. The customer can go back to another address, or choose another way. */
function Refusal({ navigation, picture, title = '', text, note, trackRestart }: Props) {
  // The start of the order lies below with a back button of its own, which would forget that this is a delivery.
  useScreenBack(navigation, () => navigation.goBack(null));
  // Tracks before it navigates, so the restart is counted while this screen is still the current
  // one.
  const restart = () => {
    trackRestart();
    navigation.navigate(to('DeliveryOption'));
  };
  // The footer stands outside the scrolling part, so the restart button stays in view however long
  // the message is.
  return (
    <View style={flex1}>
      <ScrollView style={flex1} contentContainerStyle={styles.page}>
        <View>
          <PageFace picture={picture} title={title} text={text} />
        </View>
        {note && <Text style={styles.note}>{note}</Text>}
      </ScrollView>
      <PageFooter main={{ text: 'Restart Order', onPress: restart, testID: 'restart_order_bttn' }} />
    </View>
  );
}

/**
 * Stands in when the error has no additional message. An empty string from the error would still
 * win, because ?? gives way just for null and undefined.
 */
const OUT_OF_ZONE =
  'We are sorry you are currently outside of our delivery zone. Please order ahead for in store or curbside pickup.';

/** A message is a label, ": " and the address. */
const SEPARATOR = ': ';

export function AddressNotInRangeScreen({ navigation }: ScreenProps) {
  const error = useAppSelector(state => state.addressSearch.error);
  // For example, "Out of range: 1 Main St" gives the label "Out of range" and the address "1 Main
  // St", shown as "Out of range:" with the address on the next line. Without an error or a message
  // both parts are empty, and so is the text.
  const [label = '', address = ''] = error?.messageDescription?.split(SEPARATOR) ?? [];
  return (
    <Refusal
      navigation={navigation}
      picture="map"
      title={error?.title}
      text={label && `${label.trim()}:\n${address}`}
      note={error?.additionalMessage ?? OUT_OF_ZONE}
      trackRestart={trackAddressNotInRangeRestartOrder}
    />
  );
}

/**
 * Here each separator becomes a colon and a line break, and a message without one is shown
 * unchanged. There is no note to fall back on, so the lower part is left out when the error brings
 * none.
 */
export function DeliveryUnavailableScreen({ navigation }: ScreenProps) {
  const error = useAppSelector(state => state.addressSearch.error);
  return (
    <Refusal
      navigation={navigation}
      picture="clock"
      title={error?.title}
      text={error?.messageDescription?.replaceAll(SEPARATOR, ':\n')}
      note={error?.additionalMessage}
      trackRestart={trackDeliveryUnavailableRestartOrder}
    />
  );
}

const optionsWith = (title: string): ScreenOptions => ({
  headerTitle: <ToolbarTitle>{title}</ToolbarTitle>,
  headerLeft: <BackButton />,
});

AddressNotInRangeScreen.navigationOptions = optionsWith('Address Not in Range');
DeliveryUnavailableScreen.navigationOptions = optionsWith('Delivery Unavailable Now');

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center' },
  note: {
    ...textStyles.body,
    marginHorizontal: sideMargin,
    paddingVertical: 24,
    borderTopWidth: 1,
    borderTopColor: colors.separatorDark,
    textAlign: 'center',
  },
});
