/*
 * Draws an ad's picture and, once loading has failed, lays the title over it, or the logo where
 * the title is empty. The picture stays mounted under the words.
 */
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { CachedImage } from '#/platform/image';
import type { RetailMediaAd } from '#/state/actions/menu/retailMediaRecord';
import { Logo } from './Logo';

type Props = { ad: RetailMediaAd; style: StyleProp<ImageStyle> };

/** An ad as it was drawn, or in words where its picture can't be had. */
export function AdPicture({ ad: { imageUrl, title }, style }: Props) {
  // Holds the address that failed, not a flag. When the ad changes, its new address differs from
  // this one, so the words vanish without a reset.
  const [missingUrl, setMissingUrl] = useState<string>();
  return (
    <View>
      <CachedImage uri={imageUrl} resizeMode="cover" style={style} onError={() => setMissingUrl(imageUrl)} />
      {missingUrl === imageUrl && (
        <View style={styles.words}>
          {title ? (
            <Text style={styles.title} numberOfLines={2}>
              {title}
            </Text>
          ) : (
            <Logo />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  words: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: sideMargin,
  },
  title: { ...textStyles.title, textAlign: 'center' },
});
