/*
 * Asks for a menu when the state has none of the order's store, and tells the page whether to wait
 * and what to draw in place of the entries. An effect covers the moment when the menu becomes
 * needed, and the focus event covers a return to the page; both go through the same function and
 * its conditions. The face that comes back is a failure with a retry, a notice for a store that
 * sells nothing, or a falsy value when there is nothing to put in the way.
 */
import { useEffect, useEffectEvent } from 'react';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageFace } from '#/common/faces/PageFace';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { orderStart } from '#/state/actions/bag/ways';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { hasMenuOfOrderStore } from '#/state/reducers/menu/menuSelectors';

/** Sees to it that there is a menu of the order's store, and says what stands in its place until then. */
export function useMenuFace(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const hasMenu = useAppSelector(hasMenuOfOrderStore);
  const { isLoading, error, categories } = useAppSelector(state => state.menu);
  // An error counts as an answer. Without that test a failed load would be followed at once by
  // another one, so after a failure the next request is left to the retry button.
  const isUnasked = !hasMenu && !isLoading && !error;

  const ask = useEffectEvent(() => {
    // A page that lies under another one doesn't load. If the menu goes missing meanwhile,
    // didFocus catches up when the page is shown again.
    if (isUnasked && navigation.isFocused()) dispatch(loadMenuAction(true));
  });
  useEffect(() => {
    if (isUnasked) ask();
  }, [isUnasked]);
  useNavigationEvent(navigation, 'didFocus', () => ask());

  if (!hasMenu) {
    const retry = () => dispatch(loadMenuAction(true));
    const face = error && <FailedFace title="We couldn’t load the menu" error={error} onRetry={retry} />;
    return { isWaiting: isLoading || !error, face };
  }
  const changeStore = () => navigation.navigate(orderStart);
  // Missing categories give undefined here, which is not 0, so the notice needs a list that is
  // there and empty.
  const face = categories?.length === 0 && (
    <PageFace
      picture="food"
      title="The kitchen is resting"
      text="This store has nothing to order right now. Another one nearby may."
      button={{ text: 'Change Store', onPress: changeStore, testID: 'change_store_bttn' }}
    />
  );
  return { isWaiting: false, face };
}
