/*
 * Tells an associate whether they still count as employed, going by a flag handed over with the
 * navigation and not by the store. That one flag picks the analytics event, the word and its
 * colour, and whether the customer is asked to reconfirm. When it is false, a footer button leads
 * on to the LinkAssociateAccount route, where the identity form is.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { flex1 } from '#/foundation/layout';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { trackWhenRuvoAssociatesActiveView, trackWhenRuvoAssociatesInactiveView } from '#/state/analytics/account';
import { AssociatesNote } from './AssociatesNote';

/** Whether the chain still counts the customer among its people. */
export function AssociateAccountStatusScreen({ navigation }: ScreenProps) {
  // A visit without the parameter falls back to false, so it reads "Inactive" and offers to
  // reconfirm.
  const isActive = navigation.getParam('isAssociateAccountStatusActive', false);
  // The flag is the only dependency, so a redraw with the same status sends no second event, while
  // a changed flag reports the new status.
  useEffect(() => {
    if (isActive) trackWhenRuvoAssociatesActiveView();
    else trackWhenRuvoAssociatesInactiveView();
  }, [isActive]);
  const reconfirm = () => navigation.navigate(to('LinkAssociateAccount'));

  return (
    <View style={styles.page}>
      <View style={styles.content}>
        <AssociatesNote />
        <Text style={textStyles.caption}>Employment Status</Text>
        <Text style={[textStyles.title, isActive && styles.active]}>{isActive ? 'Active' : 'Inactive'}</Text>
        {!isActive && (
          <Text style={textStyles.body}>Reconfirm your Associate ID to become eligible to access these benefits.</Text>
        )}
      </View>
      {!isActive && (
        <PageFooter main={{ text: 'Reconfirm Associate ID', onPress: reconfirm, testID: 'reconfirm_associate_id' }} />
      )}
    </View>
  );
}

AssociateAccountStatusScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Ruvo Associates</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { ...flex1, gap: 4, paddingHorizontal: sideMargin, paddingVertical: 8 },
  active: { color: colors.green },
});
