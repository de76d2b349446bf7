/*
 * Offers to add a card to Apple Wallet, or to view it once its pass is there. The wallet itself is
 * asked on mount, when the card's ID changes, when the app returns from the background and after
 * an attempt to add; its answers end up in two flags that decide what is drawn. Adding collects
 * the phone's place and the customer's credentials before it asks for the pass.
 */
import { useCallback, useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { firstValueFrom } from 'rxjs';
import { useLeadingEdge } from '#/common/hooks/debounce';
import { useChange } from '#/common/hooks/useChange';
import { colors } from '#/foundation/colors';
import { API_HOST_MG } from '#/foundation/config';
import { PlatFormType, RuvoAppState } from '#/foundation/constants';
import { captureException } from '#/foundation/crashReport';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { trackAddToAppleWalletButtonPress, trackViewInAppleWalletButtonPress } from '#/state/analytics/payment';
import { useAppSelector } from '#/state/hooks';
import { validateAuthorization } from '#/state/services/apiClient';
import { findPhonePlace } from '#/state/services/app/location';
import { WalletBadge } from './WalletBadge';

/** A pass takes a while, and the wallet asks for it once. */
const PRESS_WAIT_MS = 4000;
const CAUGHT_IN = 'AppleWalletButton';

type Card = {
  cardID: string;
  /** The rewards card goes by an id of its own. */
  isRewardCard?: 'YES';
  customerRewardCardId?: string;
};
type Props = Card & { ruvoAppState: RuvoAppState | null };

const toText = (degrees?: number) => (degrees ? String(degrees) : null);

/** Asks in the customer's name, and so not at all once the credentials have run out. */
async function generatePass(id: string, isRewardCard?: string) {
  const place = await findPhonePlace(CAUGHT_IN);
  // Checked after the wait for the place, so the credentials are judged right before their use. A
  // failed authorization becomes undefined, and the function then returns without an error.
  const credentials = await firstValueFrom(validateAuthorization()).catch(() => undefined);
  if (!credentials?.accessToken) return;
  const { customerId = '', tokenType = '', accessToken } = credentials;
  await wallets.appleWallet.generatePass({
    id,
    customerId,
    authorization: `${tokenType} ${accessToken}`,
    apiBase: API_HOST_MG,
    isRewardCard,
    latitude: toText(place?.latitude),
    longitude: toText(place?.longitude),
  });
}

/** Puts a card into the wallet of an iPhone, or shows it there. Other phones draw nothing. */
export function UnconnectedAppleWalletButton({ cardID, isRewardCard, customerRewardCardId = '', ruvoAppState }: Props) {
  const [canAddCard, setCanAddCard] = useState(false);
  const [hasAddedCard, setHasAddedCard] = useState(false);
  const id = isRewardCard ? customerRewardCardId : cardID;

  const checkWallet = useCallback(async () => {
    // The order of the two conditions keeps the wallet from being asked at all on other systems.
    if (phone.os !== PlatFormType.IOS || !(await wallets.appleWallet.canAddPasses())) return;
    setCanAddCard(true);
    // Set to false as well as true, so a pass removed from the wallet brings the add badge back.
    setHasAddedCard(await wallets.appleWallet.hasPassInWallet(id, isRewardCard));
  }, [id, isRewardCard]);

  useEffect(() => {
    // A check that fails is passed over in silence, and flags it hasn't set yet keep their values.
    checkWallet().catch(() => {});
  }, [checkWallet]);
  // The customer may have been in the wallet meanwhile.
  useChange(ruvoAppState, (now, before) => {
    if (before === RuvoAppState.BACKGROUND && now === RuvoAppState.ACTIVE) checkWallet().catch(() => {});
  });

  const add = useLeadingEdge(() => {
    trackAddToAppleWalletButtonPress();
    // The wallet is asked again rather than the pass taken for granted, since generatePass also
    // resolves when there were no credentials to ask with.
    generatePass(id, isRewardCard)
      .then(checkWallet)
      .catch(failure => captureException(failure, { extra: { caughtIn: CAUGHT_IN } }));
  }, PRESS_WAIT_MS);
  const view = () => {
    trackViewInAppleWalletButtonPress();
    wallets.appleWallet.viewCardInWallet(id, isRewardCard);
  };

  if (hasAddedCard) {
    return (
      <Pressable style={styles.button} accessibilityRole="button" onPress={view}>
        <Text style={styles.link}>VIEW IN WALLET</Text>
      </Pressable>
    );
  }
  // False until the wallet has said that it takes passes, so nothing is drawn while that answer is
  // awaited.
  if (!canAddCard) return null;
  return <WalletBadge text="Add to Apple Wallet" onPress={add} />;
}

/**
 * Adds the app's state from the store; the bare component takes it as a prop, which lets a test
 * step it by hand.
 */
export const AppleWalletButton = (card: Card) => (
  <UnconnectedAppleWalletButton {...card} ruvoAppState={useAppSelector(state => state.session.ruvoAppState)} />
);

const styles = StyleSheet.create({
  button: { minHeight: touchSize, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  link: { ...textStyles.caption, color: colors.red },
});
