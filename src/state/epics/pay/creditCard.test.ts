/*
 * Runs the card epics against stubbed services in a real store, and checks the actions they answer
 * with and the state these leave behind. The stubs stand for the outcomes that matter: a
 * confirmation, a refusal, and silence, after which nobody knows whether the change was made. Most
 * cases go through one helper that dispatches a single action and returns what followed; those
 * that need several actions or epics build their own store. Stubs answer synchronously, so results
 * can be read right after the dispatch.
 */
import { EMPTY, NEVER, of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ScreenName } from '#/foundation/constants';
import type { AppAction } from '#/state/actions';
import * as card from '#/state/actions/pay/creditCard';
import { inAppCard, typedCard } from '#/state/actions/pay/creditCard.testing';
import { addDefaultPaymentTypeAction } from '#/state/actions/pay/paymentMethod';
import { trackError } from '#/state/analytics/interactions';
import { createReAuthorizationAndNavigateBackEpic } from '#/state/epics/session/appStart';
import { startStore } from '#/state/store.testing';
import * as epics from './creditCard';
import { createAddDefaultPaymentMethodEpic } from './paymentMethod';

// The module is replaced so that tracking calls can be inspected. The mock is shared by the whole
// file and has to be cleared before each test, or a call from an earlier test would break the
// check that nothing was tracked.
vi.mock('#/state/analytics/interactions', () => ({ trackError: vi.fn() }));
beforeEach(() => vi.mocked(trackError).mockClear());

const replying = <Body extends object>(body: Body) => vi.fn(() => of({ httpStatus: 200, ...body }));
const refusing = (refusal: object) => vi.fn(() => throwError(() => refusal));
const refusal = {
  error: 'PG403',
  description: 'Declined',
  messageDescription: 'Declined',
  displayType: 'Custom Dialog',
};
/**
 * Unlike the refusal, this error leaves the outcome open, so the epics are expected to look the
 * card up instead of taking the change as failed. Its display type asks for no dialog, which shows
 * where an epic overrides it.
 */
const silence = { error: 'Error-0', description: 'No connection', displayType: 'Ignore' };
const unconfirmed = 'We don’t know whether your card was saved. Please look at your cards before you add it again.';

/**
 * The store records the dispatched action first, so slicing off one entry leaves what the epic
 * answered.
 */
function run(epic: Parameters<typeof startStore>[0], action: AppAction) {
  const store = startStore(epic);
  store.dispatch(action);
  return { ...store, answers: store.dispatched.slice(1) };
}
const typesOf = (actions: readonly AppAction[]) => actions.map(({ type }) => type);

describe('a saved card', () => {
  const add = card.addCreditCardAction(typedCard);

  it('that was added leaves its form, and can’t be added again meanwhile', () => {
    const { answers, getState } = run(epics.createAddCreditCardEpic(replying({ creditCards: [] })), add);
    expect(answers).toMatchObject([
      { type: 'ADD_CREDIT_CARD_SUCCESS' },
      { type: 'REAUTHORIZE', form: 'AddCreditCard' },
    ]);
    // The form still counts as loading after the success, which blocks a second submission until
    // the customer has left it.
    expect(getState().creditCard).toMatchObject({ isLoading: true, hasLoaded: true });
    expect(trackError).not.toHaveBeenCalled();
  });

  it.each([
    ['are renewed', () => of({}), ['BACK', 'REAUTHORIZE_SUCCESS_ACTION']],
    ['are refused', refusing({ status: 401 }), ['BACK', 'REAUTHORIZE_FAILURE_ACTION']],
    ['take forever', () => NEVER, ['BACK']],
  ])('closes the form whether the tokens %s', (_, reAuth, types) => {
    // Both epics are needed here: the first asks for new tokens and names the form, the second
    // closes that form.
    const store = startStore(
      epics.createAddCreditCardEpic(replying({ creditCards: [] })),
      createReAuthorizationAndNavigateBackEpic(reAuth),
    );
    store.dispatch(add);
    // The first three entries are the add, its success and the request for new tokens. BACK has to
    // come next in all three cases, even when the token request never answers.
    expect(typesOf(store.dispatched.slice(3))).toEqual(types);
    expect(store.dispatched[3]).toMatchObject({ key: 'AddCreditCard' });
  });

  // The last row is an answer that arrived but couldn't be read. It counts as unconfirmed just
  // like silence, whereas a refusal keeps its own words.
  it.each([
    ['refused', refusing(refusal), 'Declined'],
    ['never answered', refusing(silence), unconfirmed],
    ['answered without a word', refusing({ error: 'ME0000', description: 'Unreadable reply' }), unconfirmed],
  ])('that was %s stays in its form, and the customer hears the truth', (_, addCard, description) => {
    const { answers, getState } = run(epics.createAddCreditCardEpic(addCard), add);
    expect(typesOf(answers)).toEqual(['ADD_CREDIT_CARD_FAILURE', 'OPEN_MODAL']);
    expect(getState().creditCard).toMatchObject({ isLoading: false, error: { description } });
    expect(trackError).toHaveBeenCalledWith('pay_add_credit_card', expect.objectContaining({ error: 'invalid_entry' }));
  });

  // The reply holds just a status and no `creditCards`, so the epic adds a load of the list. Until
  // that is answered the state must say that the cards are awaited.
  it('is looked up where the answer lists no cards, and those from before aren’t called all of them', () => {
    const { answers, getState } = run(epics.createAddCreditCardEpic(replying({})), add);
    expect(typesOf(answers)).toEqual(['ADD_CREDIT_CARD_SUCCESS', 'REAUTHORIZE', 'GET_CREDIT_CARDS']);
    expect(getState().creditCard.savedCardsAre).toBe('awaited');
  });

  it('is listed anew after another was removed; an edit closes its form and nothing else', () => {
    const removed = run(epics.createRemoveCreditCardByIdEpic(replying({})), card.removeCreditCardAction(1));
    expect(typesOf(removed.answers)).toEqual(['REMOVE_CREDIT_CARD_SUCCESS', 'GET_CREDIT_CARDS']);
    const fields = { creditCardId: 1, cardNickName: '', expiryMonth: '01', expiryYear: '2040' };
    const edited = run(epics.createEditCreditCardEpic(replying({})), card.editCreditCardAction(fields));
    expect(edited.answers).toMatchObject([
      { type: 'EDIT_CREDIT_CARD_SUCCESS' },
      { type: 'BACK', key: 'EditCreditCard' },
    ]);
  });

  // Silence may hide an edit that went through, so the list is loaded again after the dialog has
  // been opened.
  it('that was edited is looked for when nobody answered: its list may have come before', () => {
    const edit = card.editCreditCardAction({
      creditCardId: 1,
      cardNickName: '',
      expiryMonth: '01',
      expiryYear: '2040',
    });
    const { answers } = run(epics.createEditCreditCardEpic(refusing(silence)), edit);
    expect(typesOf(answers)).toEqual(['EDIT_CREDIT_CARD_FAILURE', 'OPEN_MODAL', 'GET_CREDIT_CARDS']);
  });

  it('that was removed leaves the list at once, and is looked for when nobody answered', () => {
    const stored = { id: 1, status: 'ACTIVE' };
    const list = card.getCreditCardsSuccessAction({ creditCards: [stored, { ...stored, id: 2 }] });
    // Starts with cards 1 and 2 and removes card 1. No epic here answers GET_CREDIT_CARDS, so the
    // remaining ids show what the reducer does by itself.
    const remove = (removeCard: Parameters<typeof epics.createRemoveCreditCardByIdEpic>[0]) => {
      const store = startStore(epics.createRemoveCreditCardByIdEpic(removeCard));
      store.dispatch(list);
      store.dispatch(card.removeCreditCardAction(1));
      return { types: typesOf(store.dispatched), ids: store.getState().creditCard.creditCards.map(({ id }) => id) };
    };
    expect(remove(replying({})).ids).toEqual([2]);
    const unanswered = remove(refusing(silence));
    expect(unanswered).toMatchObject({ ids: [1, 2] });
    // The list and the removal were dispatched by the test itself, so the epic's answers are the
    // last three entries.
    expect(unanswered.types.slice(-3)).toEqual(['REMOVE_CREDIT_CARD_FAILURE', 'OPEN_MODAL', 'GET_CREDIT_CARDS']);
  });

  // EMPTY completes without a value. The epic must still send an action then, or the loading flag
  // would stay set.
  it('is no longer waited for when its customer has left', () => {
    const { getState } = run(
      epics.createGetCreditCardsEpic(() => EMPTY),
      card.getCreditCardsAction(),
    );
    expect(getState().creditCard.isLoading).toBe(false);
  });
});

describe('an in-app card', () => {
  // The gateway gives the id as the text '57', while the state and the fuel reload are expected to
  // hold the number 57.
  const supply = replying({ userPaymentSourceId: '57' });

  it.each([
    [undefined, { type: 'GET_PAYMENT_METHOD' }],
    [ScreenName.CHECKOUT, { type: 'GET_PAYMENT_METHOD' }],
    [
      ScreenName.FUEL,
      {
        type: 'GET_FUEL_PAYMENT_METHODS',
        storeId: undefined,
        recentlyAddedPaymentMethodId: { paymentMethodId: 4, paymentMethodServerId: 57 },
      },
    ],
  ])('added from %s is at once among the ways to pay', (from, reload) => {
    const action = card.addInAppCreditCardAction(inAppCard, from);
    const { answers, getState } = run(epics.createAddInAppCreditCardEpic(supply), action);
    // The empty object matches any action, here the success. The order counts: the ways to pay are
    // reloaded before the tokens are renewed and the form is closed.
    expect(answers).toMatchObject([{}, reload, { type: 'REAUTHORIZE', form: 'AddInAppCreditCard' }]);
    expect(getState().inAppCreditCard).toMatchObject({ newUserPaymentSourceId: 57, isLoading: false });
  });

  // A refused card was surely not saved, so the dialog has nothing to look up. After silence,
  // confirming the dialog reloads the ways to pay.
  it.each([
    ['refused', refusing(refusal), undefined],
    ['never answered', refusing(silence), { type: 'GET_PAYMENT_METHOD' }],
  ])('that was %s is looked for only if it may have been added', (_, addCard, confirmAction) => {
    const { answers } = run(epics.createAddInAppCreditCardEpic(addCard), card.addInAppCreditCardAction(inAppCard));
    expect(answers).toMatchObject([{ type: 'ADD_INAPP_CREDIT_CARD_FAILURE' }, { modalProps: { confirmAction } }]);
  });

  // The same error is handled in two ways. On the page of all cards it sets the disabled flag and
  // opens nothing; elsewhere it leaves the flag alone and opens a dialog.
  it.each([
    ['the page of all cards', true, ['GET_IN_APP_CREDIT_CARDS_FAILURE']],
    ['any other', undefined, ['GET_IN_APP_CREDIT_CARDS_FAILURE', 'OPEN_MODAL']],
  ])('that nobody can have is hidden without a word on %s', (_, isManaging, types) => {
    const getCards = refusing({ ...refusal, error: 'COF001' });
    const { answers, getState } = run(
      epics.createGetInAppCreditCardsEpic(getCards),
      card.getInAppCreditCardsAction(isManaging),
    );
    expect(typesOf(answers)).toEqual(types);
    expect(getState().creditCard.isInAppCreditCardDisabled).toBe(isManaging === true);
  });

  it('that may have been removed at the pump is looked for there', () => {
    const epic = epics.createRemoveFuelInAppCreditCardByIdEpic(refusing(silence));
    const { answers } = run(epic, card.removeFuelInAppCreditCardAction(57));
    // Exactly two answers are expected: the reload waits inside the dialog as its confirm action
    // and isn't dispatched by the epic.
    expect(answers).toMatchObject([{}, { modalProps: { confirmAction: { type: 'GET_FUEL_PAYMENT_METHODS' } } }]);
  });

  // The stubbed error asks to be ignored, yet a dialog has to open, because the form is of no use
  // without the key.
  it('can’t be added without the gateway’s key: the dialog leads out of the form', () => {
    const getKey = refusing(silence);
    const { answers } = run(
      epics.createGetSupportedInAppCreditCardsEpic(getKey),
      card.getSupportedInAppCreditCardsAction(),
    );
    expect(answers).toMatchObject([{}, { modalProps: { confirmAction: { type: 'BACK', key: 'AddInAppCreditCard' } } }]);
  });

  it('stays half typed when its customer comes back from the terms, and the key that is there can’t be had anew', () => {
    const store = startStore(epics.createGetSupportedInAppCreditCardsEpic(refusing(silence)));
    store.dispatch(card.getSupportedInAppCreditCardsSuccessAction({ publicKey: 'key' }));
    store.dispatch(card.getSupportedInAppCreditCardsAction());
    // With a key already in the state, the failed load gives a failure action alone: no dialog,
    // and no way back that would close the half-typed form.
    expect(typesOf(store.dispatched.slice(2))).toEqual(['GET_SUPPORTED_INAPP_CREDIT_CARDS_FAILURE']);
    expect(store.getState().inAppCreditCard).toMatchObject({ publicKey: 'key', isLoading: false });
  });
});

it.each([
  ['saved card', epics.createRemoveCreditCardByIdEpic, card.removeCreditCardAction],
  ['in-app card', epics.createRemoveInAppCreditCardByIdEpic, card.removeInAppCreditCardAction],
  ['in-app card at the pump', epics.createRemoveFuelInAppCreditCardByIdEpic, card.removeFuelInAppCreditCardAction],
])('removes one %s though another one is removed meanwhile', (_, createEpic, remove) => {
  // Each removal takes the next Subject from the queue, so both requests are open before either is
  // answered. If a second removal cancelled the first, one success would be counted instead of
  // two.
  const answers = [new Subject<{ httpStatus: number }>(), new Subject<{ httpStatus: number }>()];
  const open = [...answers];
  const { dispatch, dispatched } = startStore(createEpic(() => open.shift() ?? NEVER));
  for (const id of [1, 2]) dispatch(remove(id));
  for (const answer of answers) answer.next({ httpStatus: 200 });
  expect(typesOf(dispatched).filter(type => /^REMOVE.*SUCCESS$/.test(type))).toHaveLength(2);
});

const editing = card.editCreditCardAction({ creditCardId: 1, cardNickName: '', expiryMonth: '01', expiryYear: '2040' });

it.each([
  [
    'removed',
    epics.createRemoveCreditCardByIdEpic(refusing(refusal)),
    card.removeCreditCardAction(1),
    'GET_CREDIT_CARDS',
  ],
  ['edited', epics.createEditCreditCardEpic(refusing(refusal)), editing, 'GET_CREDIT_CARDS'],
  [
    'removed from the ways to pay',
    epics.createRemoveInAppCreditCardByIdEpic(refusing(refusal)),
    card.removeInAppCreditCardAction(1),
    'GET_INAPP_CREDIT_CARD',
  ],
  [
    'made the default',
    createAddDefaultPaymentMethodEpic(refusing(refusal)),
    addDefaultPaymentTypeAction(4, null, 1),
    'GET_PAYMENT_METHOD',
  ],
])('a card that can’t be %s may have gone on another phone: its list is loaded anew', (_, epic, action, list) => {
  // The first answer is the failure action. After it come the dialog and a reload marked as
  // unseen, so that a load nobody asked for doesn't bring up a dialog of its own.
  const { answers } = run(epic, action);
  expect(answers.slice(1)).toMatchObject([{ modalProps: { description: 'Declined' } }, { type: list, isUnseen: true }]);
});

// The number is repeated with spaces between its groups, so it is found only if those gaps are
// ignored in the comparison.
it.each([
  ['number', 'Card 4111 1111 1111 1111 is blocked'],
  ['security code', 'The code 123 is wrong'],
])('shows and keeps no refusal that repeats the %s', (_, messageDescription) => {
  const add = card.addCreditCardAction(typedCard);
  // The extra `cardNumber` field checks that unknown fields of a refusal are dropped too, not just
  // its wording.
  const echo = { ...refusal, messageDescription, cardNumber: typedCard.cardNumber };
  const { answers, getState } = run(epics.createAddCreditCardEpic(refusing(echo)), add);
  const { creditCard, modal } = getState();
  // Searches the answers, the card state and the dialog at once. The add action isn't among the
  // answers; it holds the typed number and would make the check fail.
  const kept = JSON.stringify([answers, creditCard, modal]);
  expect(kept).toContain('can’t be added');
  expect(kept).not.toMatch(/4111|code 123/);
});
