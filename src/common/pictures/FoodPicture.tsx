import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';
import type { ImageSize } from '#/foundation/constants';
import { appendImageSizeQuery } from '#/foundation/orderingHelpers';
import { getPlaceholderImage, ImageWithPlaceholder } from './ImageWithPlaceholder';

type Props = { url?: string | null; size: ImageSize; style: StyleProp<ImageStyle>; resizeMode?: ImageResizeMode };

/** Food in the size that is asked for, or what stands in for its picture. */
export const FoodPicture = ({ url, size, style, resizeMode }: Props) => (
  <ImageWithPlaceholder
    source={{ uri: url && appendImageSizeQuery(url, size) }}
    placeholderSource={getPlaceholderImage(url)}
    customStyle={style}
    imageStyle={style}
    resizeMode={resizeMode}
  />
);
