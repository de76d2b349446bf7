import { type ComponentType, Fragment, memo, type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PartBoundary } from '#/foundation/PartBoundary';
import { HoldContext } from '#/platform/heldViews';
import { clipped } from '#/platform/layers';
import { usePageFocus } from '#/platform/pageFocus';
import { PageHeading } from '#/platform/pageHeading';
import { Layer } from './Layer';
import { innerStateOf, resolveOptions } from './options';
import { usePlace, useScreenNode } from './place';
import { ScreenHost } from './ScreenHost';
import { StackHeader } from './StackHeader';
import { Still } from './Still';
import type { StackScene } from './stackScenes';
import type { SceneStyle, TransitionConfigurator } from './transitions';
import type { Navigation, NavigationOptions, RouteEntry, Router } from './types';
import { useStackMovement } from './useStackMovement';

export type StackConfig = {
  transitionConfig: TransitionConfigurator;
  /** What holds for every screen that doesn't say otherwise. */
  defaultNavigationOptions?: NavigationOptions;
  cardStyle?: StyleProp<ViewStyle>;
  /** Drawn while a screen's script is still on its way. */
  Placeholder?: ComponentType;
  /** Stands around each screen, and in for one that can't be drawn. */
  Boundary?: ComponentType<{ children: ReactNode }>;
};

type CardProps = Pick<StackConfig, 'defaultNavigationOptions' | 'cardStyle' | 'Placeholder' | 'Boundary'> & {
  entry: RouteEntry;
  scene: StackScene;
  motion: SceneStyle | undefined;
  isMoving: boolean;
};

/** One screen with its header. */
function ScreenWithHeader({ entry, scene, isMoving, defaultNavigationOptions }: CardProps) {
  const { route, isActive, start } = scene;
  const node = useScreenNode(route);
  const around = usePlace();
  const isHere = around.isFocused && isActive && !around.isMoving && !isMoving;
  const { page, heading } = usePageFocus(isHere);
  const { navigationOptions } = entry.screen();
  const options = resolveOptions(node.navigationFor(route), defaultNavigationOptions, navigationOptions, entry.options);
  return (
    <PageHeading value={heading}>
      <View ref={page} style={styles.fill}>
        {options.header !== null && <StackHeader options={options} />}
        <View style={styles.fill}>
          <ScreenHost node={node} entry={entry} route={route} isShown={isActive} isMoving={isMoving} start={start} />
        </View>
      </View>
    </PageHeading>
  );
}

const Card = memo(function Card(props: CardProps) {
  const { scene, motion, isMoving, cardStyle, Placeholder, Boundary = Fragment } = props;
  const [isHeld, setIsHeld] = useState(false);
  return (
    <Still isHeld={isHeld}>
      <Layer isInUse={scene.isActive} isSeen={scene.isActive || isMoving}>
        <Animated.View style={[StyleSheet.absoluteFill, cardStyle, motion]}>
          <Boundary>
            <PartBoundary fallback={Placeholder && <Placeholder />}>
              <HoldContext value={setIsHeld}>
                <ScreenWithHeader {...props} />
              </HoldContext>
            </PartBoundary>
          </Boundary>
        </Animated.View>
      </Layer>
    </Still>
  );
});

type Props = StackConfig & { navigation: Navigation; router: Router };

/** Draws the stack of the route that `navigation` belongs to. */
export function StackNavigator({ navigation, router, transitionConfig, ...cardProps }: Props) {
  const state = innerStateOf(navigation);
  const start = `${usePlace().start}.${state.resets ?? 0}`;
  const { scenes, styles: motions, isMoving, containerStyle } = useStackMovement(state, start, transitionConfig);
  return (
    <View style={[styles.fill, clipped, containerStyle]}>
      {scenes.map(scene => {
        const entry = router.routes[scene.route.routeName];
        return (
          entry && (
            <Card
              key={scene.id}
              entry={entry}
              scene={scene}
              motion={motions.get(scene.id)}
              isMoving={isMoving}
              {...cardProps}
            />
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
