import { useEffect, useEffectEvent } from 'react';
import { CloseButton } from '#/common/buttons/CloseButton';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { loadReloadRuleAction, resetReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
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

  const load = useEffectEvent(() => dispatch(hasRule ? loadReloadRuleAction(ids) : resetReloadRuleAction()));
  useEffect(() => {
    load();
    return () => void dispatch(resetReloadRuleAction());
  }, [dispatch]);

  const isMissing = hasRule && !reloadRule;
  return (
    <PageArea
      isLoading={isMissing && !error}
      face={
        isMissing && (
          <FailedFace
            title="We couldn’t load your auto reload"
            error={error}
            onRetry={() => dispatch(loadReloadRuleAction(ids))}
          />
        )
      }
    >
      <RuleForm navigation={navigation} ids={ids} rule={reloadRule} />
    </PageArea>
  );
}

AutoReloadScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Auto Reload</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={AUTO_RELOAD_SCREEN} />,
} satisfies ScreenOptions;
