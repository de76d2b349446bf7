import { StackNavigator } from '#/router/StackNavigator';
import type { NavigatorProps } from '#/router/types';
import { stackConfig } from '../headers/navigatorConfig';

/** A place of the app that holds a stack of its own, with the looks and movements of all stacks. */
export const StackScreen = ({ navigation, router }: NavigatorProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={router} />
);
