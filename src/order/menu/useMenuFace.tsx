import { useEffect, useEffectEvent } from 'react';
import { PageFace } from '../../common/PageFace';
import type { Navigation } from '../../router/types';
import { useNavigationEvent } from '../../router/useNavigationEvent';
import { loadMenuAction } from '../../state/actions/menu';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { hasMenuOfOrderStore } from '../../state/reducers/menuSelectors';
import { describeTrouble } from './describeTrouble';

/** Sees to it that there is a menu of the order's store, and says what stands in its place until then. */
export function useMenuFace(navigation: Navigation) {
  const dispatch = useAppDispatch();
  const hasMenu = useAppSelector(hasMenuOfOrderStore);
  const { isLoading, error, categories } = useAppSelector(state => state.menu);
  const isUnasked = !hasMenu && !isLoading && !error;

  const ask = useEffectEvent(() => {
    if (isUnasked && navigation.isFocused()) dispatch(loadMenuAction(true));
  });
  useEffect(() => {
    if (isUnasked) ask();
  }, [isUnasked]);
  useNavigationEvent(navigation, 'didFocus', () => ask());

  if (!hasMenu) {
    const retry = { text: 'Try Again', onPress: () => dispatch(loadMenuAction(true)), testID: 'try_again_bttn' };
    const face = error && <PageFace {...describeTrouble(error)} title="We couldn’t load the menu" button={retry} />;
    return { isWaiting: isLoading || !error, face };
  }
  const changeStore = () =>
    navigation.navigate({ routeName: 'DeliveryOption', key: 'DeliveryOption', params: { slideUp: true } });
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
