import { StyleSheet, View } from 'react-native';
import { getPlaceholderImage, ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { SpotlightMessage as Message } from '#/state/actions/app/spotlight';

type Props = Pick<Message, 'title' | 'description' | 'imageUrl'>;

export const SpotlightMessage = ({ title, description, imageUrl }: Props) => (
  <View style={styles.slide}>
    {title ? (
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
    ) : null}
    {description ? <Text style={styles.description}>{description}</Text> : null}
    <View style={styles.picture}>
      <ImageWithPlaceholder
        source={{ uri: imageUrl }}
        placeholderSource={getPlaceholderImage(imageUrl)}
        customStyle={styles.placeholder}
        resizeMode="contain"
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', paddingHorizontal: sideMargin },
  title: { ...textStyles.title, textAlign: 'center' },
  description: {
    ...textStyles.heading,
    ...font(Weights.Regular),
    marginTop: 10,
    color: colors.tundora,
    textAlign: 'center',
  },
  // As large as fits, up to its own size. A phone takes the height from the width before it limits that.
  picture: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 345,
    maxHeight: 345,
    aspectRatio: 1,
    marginTop: 20,
    borderRadius: cardRadius,
    overflow: 'hidden',
  },
  placeholder: { width: 160, height: 160 },
});
