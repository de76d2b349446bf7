import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { connect } from 'react-redux';
import { CloseButton } from '#/common/buttons/CloseButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { ASIDE_SCALE, nearness } from '#/common/pictures/CarouselWithDots';
import { PaginationDots } from '#/common/pictures/PaginationDots';
import { colors } from '#/foundation/colors';
import { captureException } from '#/foundation/crashReport';
import { getVersionUpgradeStatus } from '#/foundation/forcedUpgradeHelpers';
import { getDeviceWidth } from '#/foundation/layout';
import { cardRadius, gap, sideMargin } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import { snappingItem, snappingList } from '#/platform/snapping';
import { backAction, popAction } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { UserMobileVersionUpgrade } from '#/state/actions/session/appStart';
import { trackSpotlightCloseButton, trackSpotlightProcessButton } from '#/state/analytics/app';
import { SPOTLIGHT_SCREEN } from '#/state/analytics/vocabulary';
import type { RootState } from '#/state/storeRef';
import { SpotlightMessage } from './SpotlightMessage';

const mapState = ({ session }: Pick<RootState, 'session'>) => ({
  structuredMessages: session.structuredMessages,
  isLoading: session.isLoading,
  preferences: session.preferences,
  userMobileVersionUpgrade: session.appSupport?.userMobileVersionUpgrade ?? UserMobileVersionUpgrade.OK,
});

const mapDispatch = { goBack: (isForced = false) => (isForced ? popAction() : backAction()) };

type Props = ScreenProps & ReturnType<typeof mapState> & typeof mapDispatch;

/** What the chain has to announce, a slide each. */
export function Spotlight(props: Props) {
  const { navigation, structuredMessages, isLoading, preferences, userMobileVersionUpgrade, goBack } = props;
  const [activeSlide, setActiveSlide] = useState(0);
  const slides = useRef<ScrollView>(null);
  const offset = useRef(new Animated.Value(0)).current;
  const width = getDeviceWidth();

  const close = useEffectEvent(() => {
    try {
      goBack();
      trackSpotlightCloseButton({ label: String(activeSlide) });
    } catch (error) {
      captureException(new Error('PROPS_NAVIGATION_DISPATCH_SPOTLIGHT'), {
        extra: { caughtIn: 'SpotlightScreen', errorMessage: String(error) },
      });
    }
  });
  const { setParams } = navigation;
  useEffect(() => {
    setParams({ setCloseButtonAction: () => close() });
  }, [setParams]);

  if (isLoading || structuredMessages.length === 0) return <LoadingIndicator isLoading />;

  const isLast = activeSlide === structuredMessages.length - 1;
  const show = (index: number) => slides.current?.scrollTo({ x: index * width, animated: true });
  const track = (buttonText: string) => trackSpotlightProcessButton({ buttonText, label: String(activeSlide) });

  const pressNext = () => {
    if (isLast)
      goBack(getVersionUpgradeStatus(preferences, userMobileVersionUpgrade) === UserMobileVersionUpgrade.FORCE);
    else show(activeSlide + 1);
    track(isLast ? 'Got it!' : 'Next');
  };
  const pressPrevious = () => {
    show(activeSlide - 1);
    track('Previous');
  };

  return (
    <SafeAreaView style={styles.page} edges={['bottom']}>
      <Animated.ScrollView
        ref={slides}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { x: number } } }) =>
            setActiveSlide(Math.round(nativeEvent.contentOffset.x / width)),
        })}
        style={snappingList}
      >
        {structuredMessages.map(({ messageId, ...message }, index) => (
          <Animated.View
            key={messageId}
            style={[snappingItem, { width, transform: [{ scale: nearness(offset, width, index, ASIDE_SCALE) }] }]}
          >
            <SpotlightMessage {...message} />
          </Animated.View>
        ))}
      </Animated.ScrollView>
      <PaginationDots length={structuredMessages.length} activeSlide={activeSlide} />
      <View style={styles.buttons}>
        {activeSlide > 0 && !isLast && (
          <OutlinedButton style={styles.button} onPress={pressPrevious} testID="prev_bttn">
            Previous
          </OutlinedButton>
        )}
        <PanelButton style={styles.button} onPress={pressNext} testID="next_bttn">
          {isLast ? 'Got it!' : 'Next'}
        </PanelButton>
      </View>
    </SafeAreaView>
  );
}

const stay = () => {};

export const SpotlightScreen = Object.assign(connect(mapState, mapDispatch)(Spotlight), {
  navigationOptions: ({ navigation }: ScreenProps): ScreenOptions => ({
    headerStyle: styles.header,
    headerRight: (
      <CloseButton appScreenName={SPOTLIGHT_SCREEN} onPress={navigation.getParam('setCloseButtonAction', stay)} />
    ),
  }),
});

const styles = StyleSheet.create({
  header: { height: 58, backgroundColor: colors.white },
  // The header is as white, and belongs to it.
  page: {
    flex: 1,
    borderBottomLeftRadius: cardRadius,
    borderBottomRightRadius: cardRadius,
    backgroundColor: colors.white,
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap, padding: sideMargin },
  button: { flexShrink: 1, width: 150 },
});
