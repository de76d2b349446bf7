import { View } from 'react-native';
import { BackButton } from '../common/BackButton';
import { CloseButton } from '../common/CloseButton';
import { IconButton } from '../common/IconButton';
import { OutlinedButton } from '../common/modal/dialogParts';
import { PanelButton } from '../common/PanelButton';
import { PopButton } from '../common/PopButton';
import { TextButton } from '../common/TextButton';
import { TextButtonWithIcon } from '../common/TextButtonWithIcon';
import { TextButtonWithSwitch } from '../common/TextButtonWithSwitch';
import type { SampleGroup } from './samples';

const nothing = () => {};
const row = { flexDirection: 'row', gap: 16, alignItems: 'center' } as const;
const link = { height: 44 };

export const buttonSamples: SampleGroup = {
  title: 'Buttons',
  samples: [
    { name: 'Main action', draw: () => <PanelButton onPress={nothing}>Start Order</PanelButton> },
    { name: 'Other action', draw: () => <OutlinedButton onPress={nothing}>Create Account</OutlinedButton> },
    { name: 'Selected', draw: () => <PanelButton selected>Selected</PanelButton> },
    { name: 'Disabled', draw: () => <PanelButton disabled>Not yet</PanelButton> },
    {
      name: 'Texts to press',
      draw: () => (
        <View style={row}>
          <TextButton style={link} containerStyle={{ height: 44, justifyContent: 'center' }} onPress={nothing}>
            SEE MORE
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
    {
      name: 'Text with a switch',
      draw: () => (
        <TextButtonWithSwitch value style={link} onPress={nothing} onValueChange={nothing}>
          STORES WITH FUEL
        </TextButtonWithSwitch>
      ),
    },
    {
      name: 'Pictures to press, and header controls',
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
