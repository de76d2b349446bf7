import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { DeliveryMethods, PaymentType } from '#/foundation/constants';
import { getDeliveryMethodText, orderNextStepScreenStaticImage } from '#/foundation/homeOrderHelpers';
import { getDeviceWidth, isLowPhone } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';

type Props = { orderType?: DeliveryMethods; paymentType?: PaymentType };

/** What the picture of words says, for whoever can't see it. */
function getWords({ orderType, paymentType }: Props) {
  switch (orderType) {
    case DeliveryMethods.IN_STORE_PICKUP:
      return paymentType === PaymentType.IN_STORE
        ? 'Pay for your order at the register, then pick it up at the counter.'
        : 'Your order is paid. Skip the line and pick it up at the counter.';
    case DeliveryMethods.GORVANE:
      return 'Follow the signs to the Gorvane lane. Your order will be waiting at the window.';
    case DeliveryMethods.WALK_UP_WINDOW:
      return 'Come to the walk-up window and give us your name. No need to step inside.';
    default:
      return 'Park in a curbside spot and tell us that you’re here. We’ll bring your order out.';
  }
}

type Size = { width: number; height: number };
type StepPictureProps = { url: string; fallback: ImageSourcePropType; size: Size; name: string };

/** The one that ships with the app stands there until the chain's own has come, and stays when that never does. */
const StepPicture = ({ url, fallback, size, name }: StepPictureProps) => (
  <View style={size} accessible={Boolean(name)} accessibilityRole="image" accessibilityLabel={name} aria-hidden={!name}>
    <ImageWithPlaceholder
      source={{ uri: url }}
      placeholderSource={fallback}
      customStyle={size}
      imageStyle={size}
      resizeMode="contain"
    />
  </View>
);

const WORDS = { width: Math.min(312, getDeviceWidth() - 2 * sideMargin), height: 90 };
// Small phones keep the room for the order's number and its time.
const getStepSize = () => (isLowPhone() ? { width: 100, height: 80 } : { width: 200, height: 160 });

/** How to collect an order, drawn and in words. */
export function StepPictures(props: Props) {
  const pictures = orderNextStepScreenStaticImage(getDeliveryMethodText(props.orderType), props.paymentType);
  return (
    <View style={styles.pictures}>
      <StepPicture
        url={pictures.orderNextStepImage}
        fallback={pictures.orderNextStepFallBackImage}
        size={getStepSize()}
        name=""
      />
      <StepPicture
        url={pictures.descriptionTextImage}
        fallback={pictures.descriptionTextFallBackImage}
        size={WORDS}
        name={getWords(props)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ pictures: { alignItems: 'center', gap: 8 } });
