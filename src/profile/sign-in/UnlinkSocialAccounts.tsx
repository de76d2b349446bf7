/*
 * Lists the social accounts linked to the customer, each as a row that unlinks it when pressed.
 * The list is read from the store, so a row goes away when the store drops its enrollment, not at
 * the press. Once a list that had entries becomes empty, the page goes back by itself.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { ListCard } from '#/common/cells/ListCard';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { colors } from '#/foundation/colors';
import { VALID_SOCIAL_SIGN_IN_PREFIXES } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { capitalize } from '#/foundation/formatters';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { type SocialIdentity, unlinkSocialAccountAction } from '#/state/actions/account/signIn';
import { trackUnlinkSocialTypePress, trackViewSocialUnlinkConfirmModal } from '#/state/analytics/account';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * Both the name for a provider not recognised and the mark by which a row knows to leave out the
 * round initial. It must come through capitalize unchanged, or that comparison fails.
 */
const UNKNOWN = 'Social';

/**
 * Looks for a known prefix anywhere in the provider, so 'google-oauth2' becomes 'Google'. If
 * several fit, the one latest in the list wins, which makes the order of that list matter. A
 * missing provider ends up as UNKNOWN.
 */
function socialIdentityDisplayName({ provider }: SocialIdentity) {
  return capitalize(VALID_SOCIAL_SIGN_IN_PREFIXES.findLast(prefix => provider?.includes(prefix)) ?? UNKNOWN);
}

/** The accounts elsewhere that sign the customer in here. Without any the page has done its work. */
export function UnlinkSocialAccountsScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const enrollments = useAppSelector(state => state.customer.socialEnrollments);
  // Fixed at the first render, as useState ignores later initial values. It separates a list that
  // went from one to none, which closes the page, from one that was empty on opening, which
  // doesn't.
  const [hadSome] = useState(enrollments.length > 0);
  const isDone = hadSome && enrollments.length === 0;
  const { goBack } = navigation;
  // Going back changes the navigator's state, which must not happen while this page renders, hence
  // the effect.
  useEffect(() => {
    if (isDone) goBack();
  }, [isDone, goBack]);

  return (
    <ListCard style={styles.card}>
      {enrollments.map(identity => {
        const name = socialIdentityDisplayName(identity);
        // Reports both the press and the confirmation around the dispatch, without waiting for the
        // outcome. The whole identity is passed on, since the name shown doesn't tell two accounts
        // of one provider apart.
        const unlink = () => {
          trackUnlinkSocialTypePress(name.toLowerCase());
          dispatch(unlinkSocialAccountAction(identity));
          trackViewSocialUnlinkConfirmModal(name.toLowerCase());
        };
        // The key joins provider and user id, so two accounts of the same provider remain separate
        // rows.
        return (
          <Pressable
            key={`${identity.provider}|${identity.user_id}`}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            accessibilityRole="button"
            accessibilityLabel={`Unlink ${name}`}
            onPress={unlink}
          >
            {name !== UNKNOWN && <Text style={styles.sign}>{name.charAt(0)}</Text>}
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.unlink}>UNLINK</Text>
          </Pressable>
        );
      })}
    </ListCard>
  );
}

UnlinkSocialAccountsScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Your Social Enrollments</ToolbarTitle>,
  headerLeft: <BackButton />,
} satisfies ScreenOptions;

/**
 * The initial sits in a circle: a width and line height of 28 with a radius of 14, half of that.
 * The overflow setting clips the background to the curve.
 */
const styles = StyleSheet.create({
  card: { margin: sideMargin },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    minHeight: 56,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  pressed: { backgroundColor: colors.lightGrey },
  sign: {
    ...textStyles.small,
    ...font(Weights.Bold),
    width: 28,
    lineHeight: 28,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: colors.white,
    backgroundColor: colors.boulder,
  },
  name: { ...textStyles.body, flex: 1 },
  unlink: { ...textStyles.small, ...font(Weights.Bold), color: colors.red },
});
