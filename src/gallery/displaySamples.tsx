import { Image, View } from 'react-native';
import { AnimatedCounter } from '../common/AnimatedCounter';
import { BarcodeView } from '../common/BarcodeView';
import { CarouselWithDots } from '../common/CarouselWithDots';
import { CheckIcon } from '../common/CheckIcon';
import { ErrorBanner } from '../common/ErrorBanner';
import { ImageWithPlaceholder } from '../common/ImageWithPlaceholder';
import { LoadingIndicator } from '../common/LoadingIndicator';
import { Logo } from '../common/Logo';
import { ImageCheckIcon, SelectedCellView } from '../common/SelectionPicture';
import { type AnimationName, VectorAnimation } from '../common/VectorAnimation';
import { colors } from '../foundation/colors';
import { ErrorDisplayType } from '../foundation/errors';
import fuel from '../images/onboarding/fuel.png';
import order from '../images/onboarding/order.png';
import rewards from '../images/onboarding/rewards.png';
import type { SampleGroup } from './samples';

const row = { flexDirection: 'row', gap: 16, alignItems: 'center' } as const;
const animations: readonly AnimationName[] = ['hoppingCup', 'hoppingSandwich', 'hoppingPump', 'hoppingStar'];

export const displaySamples: SampleGroup = {
  title: 'Things to see',
  samples: [
    { name: 'Logo', draw: () => <Logo height={44} /> },
    {
      name: 'Loading',
      draw: () => (
        <View style={{ height: 250 }}>
          <LoadingIndicator isLoading loadingMessageBelow="Please wait, we’re fetching your recent transactions." />
        </View>
      ),
    },
    {
      name: 'Start-up animations',
      draw: () => (
        <View style={[row, { justifyContent: 'center', borderRadius: 12, backgroundColor: colors.splashScreenRed }]}>
          {animations.map(name => (
            <VectorAnimation key={name} name={name} size={56} />
          ))}
        </View>
      ),
    },
    {
      name: 'Choices',
      draw: () => (
        <View style={row}>
          <CheckIcon />
          <CheckIcon isSelected />
          <ImageCheckIcon />
          <ImageCheckIcon isSelected />
          <SelectedCellView />
          <SelectedCellView isSelected />
        </View>
      ),
    },
    { name: 'Counter', draw: () => <AnimatedCounter targetNumber={1285} isLocalFormattedNumber /> },
    { name: 'Barcode', draw: () => <BarcodeView text="6004910012345678" /> },
    {
      name: 'Banner',
      draw: () => (
        <ErrorBanner
          error={{ displayType: ErrorDisplayType.BANNER, messageDescription: 'This item is no longer on the menu.' }}
        />
      ),
    },
    {
      name: 'Remote picture, there and missing',
      draw: () => (
        <View style={row}>
          <View style={{ width: 96, height: 96 }}>
            <ImageWithPlaceholder source={{ uri: `${globalThis.location?.origin}/images/burger.png` }} />
          </View>
          <View style={{ width: 96, height: 96 }}>
            <ImageWithPlaceholder
              source={{ uri: null }}
              placeholderSource={rewards}
              customStyle={{ width: 96, height: 96 }}
            />
          </View>
        </View>
      ),
    },
    {
      name: 'Carousel',
      draw: () => (
        <CarouselWithDots
          data={[order, fuel, rewards]}
          sliderWidth={248}
          itemWidth={180}
          renderItem={picture => <Image source={picture} style={{ width: 180, height: 110, borderRadius: 12 }} />}
        />
      ),
    },
  ],
};
