/*
 * Shows the page for an account without saved payment methods: one sentence whose words "gift
 * card" and "credit card" are links, each navigating to the route name it was given, and a wallet
 * picture above it.
 */
import { InlineLink } from '#/common/buttons/InlineLink';
import { PageFace } from '#/common/faces/PageFace';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';

/** Leads to where there could be one. */
export function NoWays({ navigation }: ScreenProps) {
  const link = (text: string, routeName: 'ManageCards' | 'ManageCreditCards') => (
    <InlineLink onPress={() => navigation.navigate(to(routeName))}>{text}</InlineLink>
  );
  const text = (
    <Text>
      Add a {link('gift card', 'ManageCards')} or {link('credit card', 'ManageCreditCards')} to your account
    </Text>
  );
  return <PageFace picture="wallet" title="You have no saved payment methods" text={text} />;
}
