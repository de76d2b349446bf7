import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { isLowPhone } from '#/foundation/layout';
import { cardRadius } from '#/foundation/scale';
import type { Offer } from '#/state/actions/rewards/rewards';
import { useIsOnline } from '#/state/hooks';
import { getPlaceholderImage, ImageWithPlaceholder } from '../pictures/ImageWithPlaceholder';
import { getOfflineImagePath } from './offlineImages';

/** The width of a picture, as a part of its height. */
const SHAPE = 10 / 7;

/** On a low phone what the offer says comes before what it looks like. */
const getSheetHeight = () => (isLowPhone() ? 70 : 139);

type FrameProps = { url?: string | null; placeholder?: ImageSourcePropType; height?: number };

/** What an offer or extra is about, large. */
export function PictureFrame({ url, placeholder, height = getSheetHeight() }: FrameProps) {
  const size = { height, width: height * SHAPE };
  return (
    <View style={[styles.frame, size]}>
      <ImageWithPlaceholder
        source={{ uri: url }}
        placeholderSource={getPlaceholderImage(url, placeholder)}
        customStyle={size}
        imageStyle={size}
      />
    </View>
  );
}

type Props = { offer: Pick<Offer, 'imageUrl' | 'rootOfferId'>; height?: number };

/** An offer as its campaign shows it; without a network, as the app knows it. */
export function OfferPicture({ offer, height }: Props) {
  const isOnline = useIsOnline();
  return isOnline ? (
    <PictureFrame url={offer.imageUrl} height={height} />
  ) : (
    <PictureFrame placeholder={getOfflineImagePath(offer.rootOfferId)} height={height} />
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.whiteRock },
});
