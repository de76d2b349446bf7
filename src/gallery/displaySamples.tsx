/*
 * Gathers the pieces that mostly just show something into one group of named samples. Each sample
 * has a draw function, so its elements are made when it is drawn and not at import. Samples that
 * need state or a loop over many items use small components of their own, and the rest pass fixed
 * props. Buttons get a callback that does nothing, so pressing them leaves the page as it is.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Counter } from '#/common/buttons/Counter';
import { Bubble } from '#/common/faces/Bubble';
import { ErrorBanner } from '#/common/faces/ErrorBanner';
import { FailedNote } from '#/common/faces/FailedNote';
import { LoadingIndicator } from '#/common/faces/LoadingIndicator';
import { PageFace } from '#/common/faces/PageFace';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { AnimatedCounter } from '#/common/pictures/AnimatedCounter';
import { BarcodeView } from '#/common/pictures/BarcodeView';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { Icon, iconNames } from '#/common/pictures/Icon';
import { ImageWithPlaceholder } from '#/common/pictures/ImageWithPlaceholder';
import { Logo } from '#/common/pictures/Logo';
import { ImageCheckIcon, SelectedCellView } from '#/common/pictures/SelectionPicture';
import { type AnimationName, VectorAnimation } from '#/common/pictures/VectorAnimation';
import { colors } from '#/foundation/colors';
import { ErrorDisplayType } from '#/foundation/errors';
import { cardRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import fuel from '../images/onboarding/fuel.png';
import order from '../images/onboarding/order.png';
import rewards from '../images/onboarding/rewards.png';
import type { SampleGroup } from './samples';

/**
 * Without as const, 'row' and 'wrap' would widen to string, which the style types don't accept.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;
/**
 * The type ties these names to animations that exist, so a renamed one fails to compile. They are
 * drawn in this order, and each name is also the React key, so none may appear twice.
 */
const animations: readonly AnimationName[] = ['hoppingCup', 'hoppingSandwich', 'hoppingPump', 'hoppingStar'];

/**
 * Walks the icon set's own list of names, so an added icon shows up here without a change. The
 * name below each picture is the one to pass to Icon.
 */
const Icons = () => (
  <View style={styles.icons}>
    {iconNames.map(name => (
      <View key={name} style={styles.icon}>
        <Icon name={name} />
        <Text style={styles.iconName}>{name}</Text>
      </View>
    ))}
  </View>
);

/**
 * CheckIcon only draws the state it is given, so the state, the press and the checkbox role live
 * here. Having its own component also keeps the hook out of draw, which may then be called as a
 * plain function.
 */
function Choice() {
  const [isSelected, setIsSelected] = useState(true);
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      accessibilityLabel="Remember me"
      onPress={() => setIsSelected(!isSelected)}
    >
      <CheckIcon isSelected={isSelected} />
    </Pressable>
  );
}

const nothing = () => {};

/**
 * The name is the only text that tells a reader what a sample shows, so it describes the situation
 * and not the component.
 */
export const displaySamples: SampleGroup = {
  title: 'Things to see',
  samples: [
    { name: 'Logo', draw: () => <Logo height={44} /> },
    { name: 'Title of a screen', draw: () => <ToolbarTitle>Payment Methods</ToolbarTitle> },
    { name: 'Icons', draw: () => <Icons /> },
    {
      name: 'Loading',
      // The box gives the indicator a fixed area to fill; isLoading stays true, so this sample
      // never finishes.
      draw: () => (
        <View style={{ height: 250 }}>
          <LoadingIndicator isLoading loadingMessageBelow="Please wait, we’re fetching your recent transactions." />
        </View>
      ),
    },
    {
      name: 'Nothing to show',
      draw: () => (
        <PageFace
          picture="receipt"
          title="No orders yet"
          text="Your first one will be here."
          button={{ text: 'Start Order', onPress: nothing }}
        />
      ),
    },
    {
      name: 'The way on from a page',
      draw: () => (
        <PageFooter
          main={{ text: 'Add to Bag', onPress: nothing }}
          other={{ text: 'Customize', onPress: nothing }}
          whyOff="Choose a size first."
        />
      ),
    },
    { name: 'A hint for the button below', draw: () => <Bubble icon="fuel" text="Don’t lift the nozzle yet." /> },
    { name: 'A control has gone back', draw: () => <FailedNote /> },
    {
      name: 'Done',
      draw: () => <VectorAnimation name="checkMark" size={72} />,
    },
    {
      name: 'Start-up animations',
      // Styles in the array merge from left to right: row brings direction, wrapping and gap, and
      // the second object adds the centring and the red ground on which the start-up pictures are
      // seen.
      draw: () => (
        <View
          style={[row, { justifyContent: 'center', borderRadius: cardRadius, backgroundColor: colors.splashScreenRed }]}
        >
          {animations.map(name => (
            <VectorAnimation key={name} name={name} size={56} />
          ))}
        </View>
      ),
    },
    {
      name: 'Choices',
      // The two picture kinds stand side by side, unselected and then selected, for comparison.
      // Only the first item answers a press, as it alone keeps state.
      draw: () => (
        <View style={row}>
          <Choice />
          <ImageCheckIcon />
          <ImageCheckIcon isSelected />
          <SelectedCellView />
          <SelectedCellView isSelected />
        </View>
      ),
    },
    {
      name: 'Numbers',
      // A target above 999 is needed to see the local format at work: in American English 1285
      // becomes 1,285.
      draw: () => (
        <View style={row}>
          <AnimatedCounter targetNumber={1285} isLocalFormattedNumber />
          <Counter count={3} />
        </View>
      ),
    },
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
      // Both branches of the picture are shown at one size. The first asks the page's own origin
      // for a file; the second has a null uri and so must fall back on the bundled placeholder,
      // which gets its 96 by 96 through customStyle as well as from the box.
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
      // An item of 180 in a slider of 248 leaves 68 over, or 34 on each side of a centred item,
      // where its neighbours can peek in. The picture's width has to follow itemWidth, or the
      // pages and the pictures drift apart.
      draw: () => (
        <CarouselWithDots
          data={[order, fuel, rewards]}
          sliderWidth={248}
          itemWidth={180}
          testID="carousel"
          renderItem={picture => (
            <Image source={picture} style={{ width: 180, height: 110, borderRadius: cardRadius }} />
          )}
        />
      ),
    },
  ],
};

/**
 * Five icons of 20% fill a row exactly. That is why only rowGap is set: any gap between columns
 * would push the fifth icon onto the next line.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  icon: { width: '20%', alignItems: 'center', gap: 4 },
  iconName: textStyles.small,
});
