/*
 * Shows the auto reload rule of one gift card for editing, or an empty form if the card has none.
 * The ids in the navigation decide which: with a rule id the rule is loaded first and the form
 * waits for it, without one the shared state is cleared. The credit cards are fetched anew at each
 * focus.
 */
import { CloseButton } from '#/common/buttons/CloseButton';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';
import { loadReloadRuleAction, resetReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
import { getCreditCardsAction } from '#/state/actions/pay/creditCard';
import { AUTO_RELOAD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { RuleForm } from './RuleForm';
import { readReloadIds } from './reloadIds';

/** The rule by which a gift card fills itself up. */
export function AutoReloadScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { reloadRule, error } = useAppSelector(state => state.reloadRule);
  const ids = readReloadIds(navigation);
  const hasRule = ids.fdcReloadRuleID !== 0;

  // Stays false for a card without a rule, so that its form appears at once and never waits for an
  // answer.
  const isMissing = hasRule && !reloadRule;

  const load = () => dispatch(loadReloadRuleAction(ids));
  const reset = () => dispatch(resetReloadRuleAction());
  // Coming back loads again only if the rule is still missing, for instance after a failure. A
  // rule that is already there is left alone.
  useVisit(navigation, { begin: hasRule ? load : reset, resume: () => isMissing && load(), end: reset });

  // The card that pays may be gone. The page where another is chosen takes its list along.
  useNavigationEvent(navigation, 'didFocus', () => dispatch(getCreditCardsAction()));

  return (
    <PageArea
      isLoading={isMissing && !error}
      face={isMissing && <FailedFace title="We couldn’t load your auto reload" error={error} onRetry={load} />}
    >
      <RuleForm navigation={navigation} ids={ids} rule={reloadRule} />
    </PageArea>
  );
}

AutoReloadScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Auto Reload</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={AUTO_RELOAD_SCREEN} />,
} satisfies ScreenOptions;
