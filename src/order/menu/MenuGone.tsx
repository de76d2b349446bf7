import { PageArea } from '#/common/faces/PageArea';
import { PageFace } from '#/common/faces/PageFace';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { useMenuFace } from './useMenuFace';

/** In place of a category that the menu no longer has, or doesn't have yet. */
export function MenuGone({ navigation }: ScreenProps) {
  const { isWaiting, face } = useMenuFace(navigation);
  const backToMenu = () => navigation.navigate(to('MenuLanding'));
  const gone = (
    <PageFace
      picture="food"
      title="That’s not on the menu here"
      text="The menu has changed since you opened this page."
      button={{ text: 'See the Menu', onPress: backToMenu, testID: 'see_menu_bttn' }}
    />
  );
  return <PageArea isLoading={isWaiting} face={face || gone} />;
}
