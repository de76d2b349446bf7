/**
 * Holds the English texts for errors in payment, items, ingredients and sign-in, and finds them by
 * key. Code can read a text straight from the object, where the compiler checks the key, or pass
 * any string to getErrorMessage, where nothing does. That lookup never fails: an unknown key comes
 * back unchanged, so a renamed or mistyped key would show up as raw text instead of an error. A
 * text that ends in a space, such as transactionSecurityError, leaves room for something to be put
 * after it, so trimming it would join the two.
 */
export const en = {
  generic: "We're sorry, but there is an application error. Please try again, or contact us for assistance.",
  noConnection: 'Please check your connection, or try again in a moment.',
  ourFault: 'That’s on our side, and not your connection. Please try again in a moment.',
  inAppPaymentNotAvailable:
    'Payment in app is unavailable at this time. Please pay at the store, select a different store, or try again later.',
  fingerprintError: 'Failed to recognize fingerprint',
  fingerprintFailed: 'exceed the maximum login attempts, Authentication Failed',
  itemNotAvailable:
    "We're sorry!  The item(s) you chose are unavailable. Please remove or try another store or order type to complete your order.",
  ingredientsNotAvailable:
    "We're sorry!  Ingredients you chose are unavailable. Please edit items or try another store to complete your order.",
  favIngredientsNotAvailable:
    "We're sorry!  Ingredients you chose are unavailable. Please try another store or edit your items in the Bag.",
  taxNotAvailable:
    "We're sorry!  Tax amount is temporarily unavailable. When you pick up and pay at the store, tax will be added at the register.",
  underageForApp: 'You must be at least 13 years old.',
  itemDiscontinued:
    "We're sorry, this item has been discontinued. It has now been removed from your list of Favorites.",
  comboItemDiscontinued:
    "We're sorry, an item in your combo has been discontinued. Please edit your combo or make a new selection.",
  itemDiscontinuedFavoriteScreen: "We're sorry, one or more of your favorites has been discontinued.",
  itemDiscontinuedRecentScreen: "We're sorry, one or more of your recent items has been discontinued.",
  itemNoLongerAvailable: "We're sorry! An item is no longer available. Please remove item or try another store.",
  favIngredientsDiscontinued: "We're sorry, an ingredient below has been discontinued. ",
  recentIngredientDiscontinued: "We're sorry, one or more ingredients in your recent item(s) has been discontinued.",
  itemOptionalIngredientDiscontinued:
    "We're sorry, this item contains one or more unavailable ingredients. Please edit your item to add a new selection or add to bag as is.",
  itemRequiredIngredientDiscontinued:
    "We're sorry, this item contains discontinued ingredient(s). Please edit your item or make a new selection.",
  inStorePaymentNotAvailable:
    'The ability to pay for mobile orders in-store is currently unavailable. Please pay now or place your order in-store at the touch screens.',
  inStorePaymentError:
    'Something went wrong when we tried to process your order. You can try ordering again now, or use our in-store touchscreen.',
  inAppPaymentError:
    'Something went wrong when we tried to process your payment. Please try again or pay in the store.',
  favoriteRecentErrorBannerMessage: 'We’re sorry, one or more items/ingredients are unavailable',
  transactionSecurityError: 'Your transaction cannot be completed. Please call the Help Center at ',
} as const;

/**
 * Filled once when the module loads, so the lookup doesn't follow later changes to the object. A
 * map also knows nothing of inherited members: "constructor" finds no text here and comes back as
 * "constructor", whereas indexing the plain object would yield a function. For example,
 * "fingerprintError" gives "Failed to recognize fingerprint", and "ME0001" gives "ME0001".
 */
const texts = new Map<string, string>(Object.entries(en));

/** The text of a key; a key without a text stands for itself. */
export const getErrorMessage = (key: string) => texts.get(key) ?? key;
