/*
 * Links a rewards card, has a pass for it made and put into Google Wallet, and asks the gateway
 * about that pass. Each of the three epics answers one action type with one service call, and a
 * newer action of that type drops the older answer. The second leads on to the third, as its
 * success also sends getGoogleWalletPassAction. The first two tell the customer of a failure,
 * while the third only records it.
 */
import { catchError, map, mergeMap, of, switchMap, withLatestFrom } from 'rxjs';
import { MODAL_DISPLAY_MODE, PlatFormType } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import { phone } from '#/platform/phone';
import type { Wallets } from '#/platform/wallets';
import { noAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { loadCustomerHomeAction } from '#/state/actions/home/customerHome';
import * as card from '#/state/actions/pay/rewardCard';
import { linkRegisterRewardCard } from '#/state/analytics/rewardsCard';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import type { Epic } from '#/state/epics/runner';
import { closeVisit } from '#/state/epics/visit';
import type * as services from '#/state/services/pay/rewardCard';

/** On Android the gateway may have a word to say. */
const confirmLink = (message?: string | null) =>
  message && phone.os === PlatFormType.ANDROID
    ? openModalAction(
        'CONFIRMATION_MODAL',
        {
          title: 'Rewards Card Updated',
          content: message,
          action: noAction(),
          closeText: 'OK',
          showImage: null,
          displayRedButton: true,
          isConfirmationModal: false,
          displayMode: MODAL_DISPLAY_MODE.HORIZONTAL,
        },
        {},
      )
    : card.successModalOpenAction();

/**
 * closeVisit must have given its actions by the time the gateway replies: withLatestFrom drops an
 * answer that comes before them.
 */
export const createLinkedRewardsCardEpic =
  (linkRewardCard: typeof services.linkRewardCard): Epic =>
  (on, getState) =>
    on(card.LINK_REWARD_CARD).pipe(
      switchMap(({ linkRewardCardRequest }) =>
        linkRewardCard(linkRewardCardRequest.rewardCardNumber).pipe(
          withLatestFrom(closeVisit(on, getState, 'LinkRewardsCard')),
          mergeMap(([{ message }, close]) => {
            // Counted only once the gateway has taken the card, since a failure goes straight to
            // catchError.
            linkRegisterRewardCard({ action: 'complete' });
            // The order matters: the dialog is opened before the screen closes. With the message
            // "Points moved over." Android shows that text in CONFIRMATION_MODAL, while iOS, or
            // Android without a message, gets the plain success dialog.
            return [
              card.linkRewardCardSuccessAction(),
              // The card at the register is Home's.
              loadCustomerHomeAction(),
              confirmLink(message),
              ...close,
            ];
          }),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.linkRewardCardFailAction, {
              isAwaited: true,
              look: loadCustomerHomeAction(),
            }),
          ),
        ),
      ),
    );

/**
 * The async step hands on addToWallet's promise, so success is told only after the wallet has
 * taken the pass, and a rejection lands in the same catchError as a failed request. Without that
 * wait the pass would be asked about before it was in the wallet.
 */
export const createGenerateGoogleWalletPassEpic =
  (
    generatePass: typeof services.generateGoogleWalletPass,
    addToWallet: Wallets['googleWallet']['addWalletPassJWT'],
  ): Epic =>
  on =>
    on(card.GENERATE_GOOGLE_WALLET_PASS).pipe(
      switchMap(() =>
        generatePass().pipe(
          switchMap(async ({ jwt }) => jwt && addToWallet(jwt)),
          mergeMap(() => [card.generateGoogleWalletPassSuccessAction(), card.getGoogleWalletPassAction()]),
          catchError(error =>
            epicFailureActionErrorHandler(error, card.generateGoogleWalletPassFailAction, { isAwaited: true }),
          ),
        ),
      ),
    );

/** Only tells which button the card shows, so that a failure troubles nobody. */
export const createGetGoogleWalletPassEpic =
  (getPass: typeof services.getGoogleWalletPass): Epic =>
  on =>
    on(card.GET_GOOGLE_WALLET_PASS).pipe(
      switchMap(() =>
        getPass().pipe(
          map(card.getGoogleWalletPassSuccessAction),
          catchError(error => of(card.getGoogleWalletPassFailureAction(validateErrorWrapper(error)))),
        ),
      ),
    );
