import { StyleSheet, View } from 'react-native';
import { LocalImage } from '#/common/pictures/LocalImage';
import { font, Weights } from '#/foundation/fonts';
import { getDeviceHeight } from '#/foundation/layout';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { popToTopAction } from '#/router/actions';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { ExplainPage } from './ExplainPage';
import steps from './images/idfa.png';

const CAPTIONS = ['Allow access to data', 'Get custom content', 'Enjoy!'];
const SMALL_PHONE = 645;
const captionLines = getDeviceHeight() <= SMALL_PHONE ? 3 : 2;

/** Says what an iPhone's question about tracking is for. */
export function IDFAPromptScreen() {
  const dispatch = useAppDispatch();
  const firstName = useAppSelector(({ customer }) => customer.firstName) ?? '';
  return (
    <ExplainPage
      main={{ text: 'OK, Got It!', onPress: () => dispatch(popToTopAction()), testID: 'idfa_prompt_dismiss' }}
    >
      <Text style={textStyles.title} accessibilityRole="header">
        {firstName.length > 1 ? `Hi, ${firstName}!` : 'Hi there!'}
      </Text>
      <Text style={styles.text}>
        On the next screen, we will request permission to access your data so we can customize communications and serve
        up more of what <Text style={styles.strong}>YOU</Text> like.
      </Text>
      <View style={styles.steps}>
        <LocalImage source={steps} style={styles.picture} resizeMode="contain" aria-hidden />
        <View style={styles.captions}>
          {CAPTIONS.map(caption => (
            <Text key={caption} style={styles.caption} numberOfLines={captionLines}>
              {caption}
            </Text>
          ))}
        </View>
      </View>
      <Text style={styles.text}>
        <Text style={styles.strong}>We value your security and privacy.</Text>
        {'\nShared data is only used to deliver a uniquely personalized experience—\nyour Ruvo, your way!'}
      </Text>
    </ExplainPage>
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.body, textAlign: 'center' },
  strong: font(Weights.SemiBold),
  steps: { alignSelf: 'stretch', gap },
  picture: { width: '100%', height: 90 },
  captions: { flexDirection: 'row', gap },
  caption: { ...textStyles.small, flex: 1, textAlign: 'center' },
});
