/*
 * Gives the gallery its table of buttons, switches and header controls, each in a state worth
 * seeing. Most samples are bare elements with a handler that does nothing. Those that must react
 * to a press are components with their own state, and one triggers the phone's haptics.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { CloseButton } from '#/common/buttons/CloseButton';
import { IconButton } from '#/common/buttons/IconButton';
import { OutlinedButton } from '#/common/buttons/OutlinedButton';
import { PanelButton } from '#/common/buttons/PanelButton';
import { PopButton } from '#/common/buttons/PopButton';
import { RuvoSwitch } from '#/common/buttons/RuvoSwitch';
import { TextButton } from '#/common/buttons/TextButton';
import { TextButtonWithIcon } from '#/common/buttons/TextButtonWithIcon';
import { TextButtonWithSwitch } from '#/common/buttons/TextButtonWithSwitch';
import { AlertModal } from '#/common/modal/AlertModal';
import { knock } from '#/platform/haptics';
import type { SampleGroup } from './samples';

/**
 * Stands in where a sample should look pressable but has nothing to do.
 */
const nothing = () => {};
/**
 * The const assertion keeps 'row' and 'wrap' as literal types; as plain strings they wouldn't fit
 * the style props.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 16, alignItems: 'center' } as const;
const link = { height: 44 };
const middle = { height: 44, justifyContent: 'center' } as const;

/**
 * A component and not a plain draw function, because it holds state. Only the first switch
 * changes, through onValueChange; pressing its text does nothing. The other two are fixed: one
 * without a value, one on but disabled.
 */
function Switches() {
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={row}>
      <TextButtonWithSwitch value={isOn} style={link} onPress={nothing} onValueChange={setIsOn}>
        STORES WITH FUEL
      </TextButtonWithSwitch>
      <RuvoSwitch accessibilityLabel="Off" />
      <RuvoSwitch accessibilityLabel="Not yet" value disabled />
    </View>
  );
}

/**
 * Keeps the open flag next to the button, so this dialog opens without the store. onClose has to
 * set the flag back, since visible follows it alone.
 */
function Message() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <OutlinedButton onPress={() => setIsOpen(true)}>See the Terms</OutlinedButton>
      <AlertModal
        visible={isOpen}
        message="Buy nine hot or cold drinks of any size, and the tenth is on us. Valid at participating stores."
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}

/**
 * The names serve as keys in the gallery, so a new sample needs one that isn't in this list yet.
 */
export const buttonSamples: SampleGroup = {
  title: 'Buttons',
  samples: [
    { name: 'Main action', draw: () => <PanelButton onPress={nothing}>Start Order</PanelButton> },
    { name: 'Other action', draw: () => <OutlinedButton onPress={nothing}>Create Account</OutlinedButton> },
    { name: 'Selected', draw: () => <PanelButton selected>Selected</PanelButton> },
    { name: 'Disabled', draw: () => <PanelButton disabled>Not yet</PanelButton> },
    {
      name: 'Texts to press',
      // All three get the same height, so texts with and without a picture line up in the row. The
      // plain one is centered by its container style.
      draw: () => (
        <View style={row}>
          <TextButton style={link} containerStyle={middle} onPress={nothing}>
            See more
          </TextButton>
          <TextButtonWithIcon source="next" style={link} onPress={nothing}>
            DETAILS
          </TextButtonWithIcon>
          <TextButtonWithIcon source="refresh" iconPosition="left" style={link} onPress={nothing}>
            RELOAD
          </TextButtonWithIcon>
        </View>
      ),
    },
    { name: 'Switches', draw: () => <Switches /> },
    { name: 'Message above a sheet', draw: () => <Message /> },
    { name: 'Felt in the hand', draw: () => <OutlinedButton onPress={knock}>Knock</OutlinedButton> },
    {
      name: 'Pictures to press, and header controls',
      // The row style has no height of its own, so the second entry of the array adds one and
      // leaves the shared constant as it is for the other samples. The heart is given a width and
      // height of 44, while the other controls are drawn at the size they bring along.
      draw: () => (
        <View style={[row, { height: 58 }]}>
          <IconButton
            source="heart"
            accessibilityLabel="Favorite"
            style={{ width: 44, height: 44 }}
            onPress={nothing}
          />
          <BackButton onPress={nothing} />
          <CloseButton onPress={nothing} />
          <PopButton isVisible />
        </View>
      ),
    },
  ],
};
