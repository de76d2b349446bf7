import { mergeMap } from 'rxjs';
import { navigateAction, resetAction, to } from '#/router/actions';
import { NAVIGATE_TO_SCREEN, type navigateToScreenAction } from '#/state/actions/app/navigation';
import type { Epic } from '#/state/epics/runner';

type Request = ReturnType<typeof navigateToScreenAction>;

/** The first screen above what is shown. With a root the stack anew: the root opened at that screen, the second above. */
function navigationsFor({ navigationPath, navigationParameter, navigationRoot, slideUp }: Request) {
  const params = { slideUp, from: navigationParameter };
  const screens = navigationPath.map(name => navigateAction(to(name, params)));
  if (!navigationRoot) return screens.slice(0, 1);
  const root = navigateAction({ routeName: navigationRoot, key: navigationRoot, action: screens[0] });
  return [resetAction(1, [root, ...screens.slice(1, 2)])];
}

export const createNavigateToScreenEpic = (): Epic => on => on(NAVIGATE_TO_SCREEN).pipe(mergeMap(navigationsFor));
