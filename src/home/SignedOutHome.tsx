import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CarouselWithDots } from '../common/CarouselWithDots';
import { Logo } from '../common/Logo';
import { colors } from '../foundation/colors';
import { getDeviceHeight, getDeviceWidth } from '../foundation/layout';
import { cardRadius, textStyles } from '../foundation/scale';
import { Text } from '../foundation/Text';
import fuel from '../images/onboarding/fuel.png';
import order from '../images/onboarding/order.png';
import pickup from '../images/onboarding/pickup.png';
import rewards from '../images/onboarding/rewards.png';
import type { Navigation } from '../router/types';
import { SignUpTile } from './SignUpTile';

type Page = { picture: ImageSourcePropType; text: string };

const pages: readonly Page[] = [
  { picture: rewards, text: 'Earn points, enjoy rewards' },
  { picture: fuel, text: 'Fuel up from your phone' },
  { picture: order, text: 'Order any time you like' },
  { picture: pickup, text: 'Pick it up on your way' },
];

const PAGE_WIDTH = Math.min(getDeviceWidth() - 90, 320);
/** What the logo, the captions and the way in need of the window. */
const OTHERS_HEIGHT = 400;
const PICTURE_HEIGHT = Math.max(120, Math.min(320, getDeviceHeight() - OTHERS_HEIGHT));

const OnboardingPage = ({ picture, text }: Page) => (
  <View style={styles.page}>
    <Image source={picture} style={styles.picture} resizeMode="cover" aria-hidden />
    <Text style={styles.caption}>{text}</Text>
  </View>
);

/** Home for who is not signed in: what the app is good for, and the way in. */
export const SignedOutHome = ({ navigation }: { navigation: Navigation }) => (
  <SafeAreaView style={styles.screen}>
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <View style={styles.header}>
        <Logo height={44} />
      </View>
      <CarouselWithDots
        data={pages}
        renderItem={page => <OnboardingPage {...page} />}
        loop
        itemWidth={PAGE_WIDTH}
        inactiveSlideScale={0.9}
        inactiveSlideOpacity={0.7}
        testID="onboarding-carousel"
      />
      <View style={styles.wayIn}>
        <SignUpTile navigation={navigation} />
      </View>
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1 },
  header: { alignItems: 'center', paddingTop: 20, paddingBottom: 20 },
  page: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.concrete },
  picture: { width: '100%', height: PICTURE_HEIGHT },
  caption: { ...textStyles.title, paddingVertical: 18, paddingHorizontal: 16, textAlign: 'center' },
  wayIn: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 28, paddingBottom: 8 },
});
