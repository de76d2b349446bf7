/*
 * Shows the delivery areas as one picture in a scrolling page. A preference of the session may
 * name a picture on the network, and without one the bundled picture is used. The footer button
 * and the back handler share one close function.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useScreenBack } from '#/common/hooks/useScreenBack';
import { getPlaceholderImage, ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { getPreference } from '#/foundation/commonUtils';
import { InAppDeliveryPreference } from '#/foundation/constants';
import { flex1 } from '#/foundation/layout';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { DELIVERY_AREA_SCREEN } from '#/state/analytics/screenNames';
import { useAppSelector } from '#/state/hooks';
import deliveryArea from '../images/start-order/deliveryArea.png';

/** A picture of where the chain delivers. */
export function AvailableDeliveryAreaScreen({ navigation }: ScreenProps) {
  // Selected from the state, so the picture changes if the preferences do. A missing or empty
  // value leads to the bundled picture below.
  const uri = useAppSelector(({ session }) =>
    getPreference(session.preferences, InAppDeliveryPreference.DELIVERY_AREA_TESTING_IMAGE_URL),
  );
  // One function for both ways out, so they can't come to differ.
  const close = () => navigation.goBack(null);
  useScreenBack(navigation, close);
  return (
    <View style={flex1}>
      <ScrollView>
        <View style={styles.map}>
          {uri ? (
            <ImageWithPlaceholder
              source={{ uri }}
              placeholderSource={getPlaceholderImage(uri)}
              customStyle={styles.placeholder}
              resizeMode="contain"
            />
          ) : (
            <Image source={deliveryArea} style={styles.map} resizeMode="contain" accessibilityLabel="Delivery areas" />
          )}
        </View>
      </ScrollView>
      <PageFooter main={{ text: 'Close', onPress: close }} />
    </View>
  );
}

AvailableDeliveryAreaScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Current Delivery Areas</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={DELIVERY_AREA_SCREEN} />,
} satisfies ScreenOptions;

/**
 * The map style sizes the frame as well as the bundled picture in it. With the contain mode, a
 * picture of other proportions is shown whole and leaves room at its edges.
 */
const styles = StyleSheet.create({
  map: { width: '100%', height: 500 },
  placeholder: { width: 160, height: 75 },
});
