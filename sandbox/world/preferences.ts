/*
 * Supplies the chain's settings and its verdict on the app's version. Both factories build a new
 * object for each call, so a change to one leaves the next as it was. The preferences are all
 * strings, whatever they stand for: switches read 'on' or 'true', limits are digits such as '10',
 * and lists are JSON text, so a reader has to parse them. The end date of the callout is counted
 * from the call. The record takes any key, so the compiler doesn't notice a misspelled one.
 */
import { inDays } from './time';

/** What the chain has switched on and how much it allows. */
export const createPreferences = (): Record<string, string> => ({
  'curbside.delivery.enabled': 'on',
  'in.app.payment.creditcard.enabled': 'on',
  'in.app.fuel.activation.enabled': 'on',
  'in.app.fuel.store.search.radius.meters': '250',
  'in.app.fuel.store.search.limit': '12',
  'in.app.fuel.loyalty.pointsEarnedPerGallon': '5',
  'rewards.eligibility.limitations.disclaimer':
    'Points aren’t earned on alcohol, tobacco, gift cards or the lottery, and not in every state.',
  'fuel.disclaimer': '*Points are earned on up to 20 gallons a fill-up. Rewards can’t be used on fuel in every state.',
  'in.app.delivery.enabled': 'on',
  'in.app.delivery.optin.disclaimer':
    'We send you a few messages about this order, and no advertising. Your carrier may charge for them. Reply STOP to end them.',
  'in.app.delivery.support.doordash.contact.number': '18005550148',
  'age.verification.enabled': 'on',
  'customer.age.verify.nudge.enabled': 'on',
  'associate.linking.enabled': 'on',
  'rewards.tobacco.enabled': 'on',
  'rewards.tobacco.age.verify.offer.enabled': 'on',
  'in.app.order.refund.enabled': 'on',
  'daypart.feature.enabled': 'true',
  'customer.message.feature.enabled': 'true',
  'rewards.fuel.burn.enabled': 'true',
  'nutrition.items.calories.count.enabled': 'true',
  'enable.price.disclaimer.on.add.to.bag.screen': 'true',
  'sodium.warning.feature.enabled': 'true',
  'sodium.warning.disclaimer.text':
    'Items with this mark hold more sodium than the 2,300 mg that are recommended for a whole day. Much sodium can raise blood pressure, and with it the risk of heart disease and stroke.',
  'in.app.recent.favorite.callout.enabled': 'true',
  'in.app.recent.favorite.callout.end.date': inDays(30),
  'gorvane.geo-fence.enabled': 'true',
  'gorvane.geo-fence.android.enabled': 'true',
  'live.activity.enabled': 'true',
  'forced.update.enabled': 'true',
  'ordering.menu.age.restricted.warning': '[{"menuSubCategory":"Alcohol"}]',
  'rmn.enabled.subcategories': '["Snacks & Candy","Coffee & Tea"]',
  'nutrition.disclaimer': 'An adult needs some 2,000 calories a day; yours may be more, or less.',
  'orders.limit.quantity': '10',
  'orders.each.item.limit': '9',
  'total.limit': '5',
  'allowed.number.of.cards': '5',
});

/**
 * The array is there at run time, and the type below is drawn from it, so a new verdict is added
 * only here. Without the const assertion the type would widen to string.
 */
export const upgradeVerdicts = ['OK', 'PROMPT', 'FORCE'] as const;
/**
 * createAppSupport casts its 'OK' to this. Without the cast the field would be inferred as string,
 * and any text could be assigned to it later.
 */
export type UpgradeVerdict = (typeof upgradeVerdicts)[number];

/** What the chain thinks of the app's version, and how it tells the customer. */
export const createAppSupport = () => ({
  userMobileVersionUpgrade: 'OK' as UpgradeVerdict,
  userMobilePromptTitle: 'A fresher Ruvo is ready',
  userMobilePromptDescription: 'This version has done its work. The new one takes a minute, and is worth it.',
  userMobilePromptBody: 'Faster checkout,All your points and offers in one place,Fixes for what you told us',
  userMobileAdditionalInfoTitle: 'What’s new',
  userMobileAdditionalInfoDescription: '26.3',
  userMobileAdditionalInfoBody: 'Your usual order is one tap away,Pump receipts find their way to you',
});
