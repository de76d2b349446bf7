/*
 * Draws one fixed paragraph on what associates may get, shared by the status screen and the
 * linking form above their own content.
 */
import { StyleSheet } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const AssociatesNote = () => (
  <Text style={styles.note}>
    As a member of the team, Ruvo Associates may from time to time get access to exclusive surprises through the mobile
    app.
  </Text>
);

const styles = StyleSheet.create({ note: { ...textStyles.small, marginVertical: 12 } });
