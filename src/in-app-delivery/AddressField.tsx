/*
 * Draws the search field and its clear button, and holds no text of its own. Typing and clearing
 * both report through onType, and the owner passes the new text back in, so the two can't drift
 * apart. The field's ref serves only to bring the keyboard back after clearing.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { FadingView } from '#/common/pictures/FadingView';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { LONGEST_PLACE } from '#/foundation/constants';
import { pillRadius, sideMargin, textStyles } from '#/foundation/scale';
import { TextInput, type TextInputHandle } from '#/foundation/TextInput';
import { openKeyboard } from '#/platform/keyboard';

/**
 * The owner has to store what onType reports, since the input shows text and nothing else.
 */
type Props = { text: string; onType: (text: string) => void; onFocus: () => void };

/** Where the address is typed. */
export function AddressField({ text, onType, onFocus }: Props) {
  const field = useRef<TextInputHandle>(null);
  // Clearing goes through onType like any typed change, so the owner can drop its results along
  // with the text. The keyboard is then opened for the same field, so the customer can type the
  // next address without another tap.
  const clear = () => {
    onType('');
    openKeyboard(field.current);
  };
  return (
    <View style={styles.field}>
      <Icon name="search" size={18} color={colors.boulder} />
      <TextInput
        ref={field}
        style={styles.input}
        value={text}
        onChangeText={onType}
        onFocus={onFocus}
        maxLength={LONGEST_PLACE}
        autoCapitalize="none"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="search"
        accessibilityLabel="Delivery address"
        testID="address"
      />
      <FadingView isVisible={text !== ''}>
        <HeaderControl name="Clear the address" onPress={clear} testID="clear_search_bttn" style={styles.clear}>
          <Icon name="close" size={18} color={colors.boulder} />
        </HeaderControl>
      </FadingView>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 46,
    marginHorizontal: sideMargin,
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: pillRadius,
    borderColor: colors.separator,
    backgroundColor: colors.white,
  },
  input: { ...textStyles.body, flex: 1, minWidth: 0, height: '100%', paddingHorizontal: 6 },
  clear: { paddingHorizontal: 0 },
});
