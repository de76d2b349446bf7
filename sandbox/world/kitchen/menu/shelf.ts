/*
 * Lists what is sold ready-made, from chips and juice to soap and beer, and sorts it into four
 * categories. The lists all start from the `packaged` settings, directly or through `adult`, and
 * add what their goods share. Calories are written for the whole pack, and the serving beside them
 * lets countServing work out the share that a combo counts.
 */
import { byBolt, isNew } from '../badges';
import { category, item, items, packaged } from '../builders';

// Sold as it stands on the shelf.

const cup = (size: string) => ({ serving: { count: 1, size } });
/**
 * Like `cup`, gives a piece of settings to spread into an item, but for packs of several servings.
 * countServing divides by `count`, so it must not be 0, and the calories beside it must be those
 * of the whole pack: 320 with a count of 2 makes 160 in a combo.
 */
const bag = (count: number, size: string) => ({ serving: { count, size } });

/**
 * `saltiness` stands after the spread, so 1.2 holds even if `packaged` brings a value of its own.
 */
export const chips = items('butter', { ...packaged, saltiness: 1.2 }, [
  item('Sea Salt Kettle Chips', 2.29, 320, ['blueBag', 'salt'], '2.5 oz', {
    ...bag(2, '1 oz'),
    adId: 'shotgun_kettle_chips',
  }),
  item('Barbecue Kettle Chips', 2.29, 330, ['redBag', 'fire'], '2.5 oz', bag(2, '1 oz')),
  item('Lime Tortilla Chips', 2.49, 420, ['greenBag', 'lime'], '3 oz', bag(3, '1 oz')),
  item('White Cheddar Popcorn', 2.79, 280, ['popcorn', 'cheese'], '2 oz', { ...bag(2, '1 oz'), hasAllergens: true }),
  item('Cheddar Corn Puffs', 1.99, 320, ['orangeBag', 'cheese'], '2 oz', { ...bag(2, '1 oz'), hasAllergens: true }),
  item('Pretzel Twists', 1.99, 330, 'pretzel', '3 oz', { ...bag(3, '1 oz'), hasAllergens: true }),
]);

/**
 * The oat bar uses `cup` although two lie in the pack: both bars are one serving, so a combo
 * counts all 190, while the 510 of the peanuts become 170 over three servings.
 */
const nutsAndJerky = items('sand', packaged, [
  item('Roasted Peanuts', 1.99, 510, 'peanuts', '3 oz', { ...bag(3, '1 oz'), hasAllergens: true }),
  item('Sunflower Seeds', 1.79, 340, ['chestnut', 'salt'], '2 oz', bag(2, '1 oz')),
  item('Trail Mix', 3.49, 480, ['chestnut', 'grapes'], '3.5 oz', { ...bag(3, '¼ cup'), hasAllergens: true }),
  item('Peppered Beef Jerky', 6.49, 240, ['meat', 'pepper'], '3 oz', { ...bag(3, '1 oz'), saltiness: 6 }),
  item('Honey Oat Bar', 1.79, 190, ['honey', 'rice'], 'Two in a pack', { ...cup('2 bars'), badges: [isNew] }),
]);

/**
 * Cola Lollipops stay listed though they are discontinued: isOnMenu turns them down at every
 * store, but the entry is still there for an older order that names it.
 */
const candies = items('rose', { ...packaged, saltiness: 0.3 }, [
  item('Milk Chocolate Bar', 1.79, 230, 'chocolate', '1.5 oz', { ...cup('1 bar'), hasAllergens: true }),
  item('Dark Chocolate Almonds', 3.99, 440, ['chocolate', 'chestnut'], '3 oz', {
    ...bag(2, '1.5 oz'),
    hasAllergens: true,
  }),
  item('Peanut Butter Cups', 1.99, 220, ['chocolate', 'peanuts'], 'Two in a pack', {
    ...cup('2 cups'),
    hasAllergens: true,
  }),
  item('Fruit Chews', 1.69, 210, ['candy', 'strawberry'], '2 oz', cup('8 pieces')),
  item('Sour Ribbons', 2.49, 300, ['candy', 'lemon'], '3 oz', { ...bag(2, '1.5 oz'), adId: 'shotgun_sour_ribbons' }),
  item('Peppermints', 1.49, 60, ['candy', 'herb'], '1 oz', cup('20 pieces')),
  item('Cola Lollipops', 0.99, 80, 'lollipop', 'Two in a pack', { ...cup('2 pieces'), isDiscontinued: true }),
]);

const juices = items('butter', { ...packaged, saltiness: 0.1 }, [
  item('Orange Juice', 3.29, 160, ['juiceBottle', 'orange'], '14 oz', cup('1 bottle')),
  item('Apple Juice', 2.99, 170, ['juiceBottle', 'apple'], '14 oz', cup('1 bottle')),
  item('Lemonade', 2.79, 180, ['juiceBottle', 'lemon'], '16 oz', cup('1 bottle')),
]);

/**
 * Bolt Energy Zero is sold out rather than discontinued: isOnMenu can still let it through, and
 * isAvailable then says no. This is fixed here, unlike the ids in the kitchen's `soldOut`, which
 * can be set off in the sandbox.
 */
const coldCase = items('sky', { ...packaged, saltiness: 0.1 }, [
  item('Spring Water', 1.99, 0, 'waterBottle', '1 liter', cup('1 bottle')),
  item('Sparkling Lime Water', 2.19, 0, ['waterBottle', 'lime'], '16 oz', cup('1 bottle')),
  item('Bolt Energy', 2.99, 210, 'energyCan', '16 oz', {
    ...cup('1 can'),
    badges: [byBolt],
    adId: 'shotgun_bolt_energy',
  }),
  item('Bolt Energy Zero', 2.99, 10, ['energyCan', 'snowflake'], '16 oz', { ...cup('1 can'), isSoldOut: true }),
  item('Vanilla Cold Brew Can', 3.49, 120, ['coffeeCan', 'ice'], '11 oz', { ...cup('1 can'), hasAllergens: true }),
  item('Coconut Water', 3.19, 60, ['waterBottle', 'coconut'], '11 oz', cup('1 bottle')),
  item('Ginger Ale', 2.29, 140, ['aleBottle', 'ginger'], '20 oz', cup('1 bottle')),
  item('Corner Cola Bottle', 2.29, 240, 'colaBottle', '20 oz', cup('1 bottle')),
  item('Peach Iced Tea', 2.29, 140, ['teaBottle', 'peach'], '20 oz', cup('1 bottle')),
  item('Chocolate Milk', 2.49, 290, ['milkBottle', 'chocolate'], '14 oz', { ...cup('1 bottle'), hasAllergens: true }),
]);

/**
 * The pints need the allergen flag, so the list shares it and the fruit pop has to switch it off
 * with an explicit false.
 */
const iceCream = items('sky', { ...packaged, saltiness: 0.4, hasAllergens: true }, [
  item('Vanilla Bean Pint', 5.49, 840, 'scoops', '16 oz', bag(3, '⅔ cup')),
  item('Cookie Dough Pint', 5.49, 960, ['scoops', 'cookie'], '16 oz', bag(3, '⅔ cup')),
  item('Strawberry Fruit Pop', 1.99, 90, ['iceCream', 'strawberry'], '3 oz', { ...cup('1 pop'), hasAllergens: false }),
]);

/**
 * The honey shows how servings are rounded: 1020 calories over 16 is 63.75, and countServing gives
 * 64. Bananas are sold singly, so one serving is the full 105.
 */
const kitchenShelf = items('butter', packaged, [
  item('Whole Milk, Half Gallon', 3.49, 1200, 'milk', '64 oz', { ...bag(8, '1 cup'), hasAllergens: true }),
  item('Large Eggs, Dozen', 4.29, 840, 'egg', 'Grade A', { ...bag(12, '1 egg'), hasAllergens: true }),
  item('Sandwich Bread', 3.79, 1600, 'bread', '20 oz', { ...bag(20, '1 slice'), hasAllergens: true }),
  item('Salted Butter', 4.99, 1600, 'butter', '8 oz', { ...bag(16, '1 tbsp'), hasAllergens: true }),
  item('Spaghetti', 1.99, 1600, 'pasta', '16 oz', { ...bag(8, '2 oz'), hasAllergens: true }),
  item('Clover Honey', 5.49, 1020, 'honey', '12 oz', bag(16, '1 tbsp')),
  item('Bananas', 0.79, 105, 'banana', 'Each', cup('1 banana')),
  item('Tomato Soup, Can', 2.29, 220, ['can', 'tomato'], '10.5 oz', { ...bag(2, '½ cup'), saltiness: 5 }),
]);

/**
 * Nothing here is eaten, so the calories are 0 and no item names a serving; where there is none,
 * countServing divides by 1.
 */
const household = items('sky', packaged, [
  item('Kitchen Sponges', 2.49, 0, 'sponge', 'Three in a pack'),
  item('AA Batteries', 7.49, 0, 'battery', 'Four in a pack'),
  item('Bandages', 3.99, 0, 'plaster', 'Twenty in a box'),
  item('Travel Toothbrush', 2.99, 0, 'toothbrush', 'With a cap'),
  item('Hand Soap', 3.49, 0, ['soap', 'lemon'], '8 oz'),
  item('Paper Towels', 3.29, 0, 'paper', 'One roll'),
  item('Pocket Umbrella', 9.99, 0, 'umbrella', 'For when it starts'),
]);

export const snacks = category('rose', { name: 'Snacks & Candy', drawing: ['popcorn', 'candy'] }, [
  category('butter', { name: 'Chips & Popcorn', drawing: 'popcorn' }, chips),
  category('rose', { name: 'Candy', drawing: 'candy' }, candies),
  category('sand', { name: 'Nuts & Jerky', drawing: 'peanuts' }, nutsAndJerky),
]);

/**
 * Holds a category and loose entries side by side: juice gets a category of its own, and the ten
 * drinks of the cold case follow directly. Whoever walks `content` has to ask isCategory about
 * each one.
 */
export const bottledDrinks = category('sky', { name: 'Bottles & Cans', drawing: ['colaBottle', 'energyCan'] }, [
  category('butter', { name: 'Juice', drawing: ['juiceBottle', 'apple'] }, juices),
  ...coldCase,
]);

/**
 * The names do more than label: hasCategory compares them with what a store lacks. Store 05421
 * goes without "Around the House", and renaming it here alone would put these goods back on its
 * menu.
 */
export const groceries = category(
  'butter',
  { name: 'Groceries', drawing: ['milk', 'egg'], note: 'When you’re out of something' },
  [
    category('butter', { name: 'Kitchen Basics', drawing: 'milk' }, kitchenShelf),
    category('sky', { name: 'Ice Cream', drawing: 'scoops' }, iceCream),
    category('sky', { name: 'Around the House', drawing: 'soap' }, household),
  ],
);

/**
 * `as const` keeps 'Alcohol' a literal, as the AgeRestriction type of an item asks; otherwise it
 * would widen to any string. Both lists below take it from here, so that no single drink has to
 * repeat the restriction.
 */
const adult = { ...packaged, ageRestriction: 'Alcohol', saltiness: 0 } as const;

const beers = items('sand', adult, [
  item('Harvest Lager, 6 Pack', 10.99, 900, 'beerCan', '12 oz cans', { ...bag(6, '1 can'), alcoholByVolume: '4.8' }),
  item('Millrace IPA, 6 Pack', 12.49, 1200, ['beerCan', 'herb'], '12 oz cans', {
    ...bag(6, '1 can'),
    alcoholByVolume: '6.5',
  }),
]);
/**
 * The red blend counts by the glass, 620 / 5 = 124 calories, and the seltzer by the can, 400 / 4 =
 * 100. The strength is a string without a percent sign.
 */
const wines = items('rose', adult, [
  item('Hillside Red Blend', 13.99, 620, ['wine', 'grapes'], '750 ml', { ...bag(5, '5 oz'), alcoholByVolume: '13.5' }),
  item('Lemon Hard Seltzer, 4 Pack', 8.99, 400, ['seltzerCan', 'lemon'], '12 oz cans', {
    ...bag(4, '1 can'),
    alcoholByVolume: '5',
  }),
]);

/**
 * The note is only text to read; the restriction itself travels with the items through `adult`.
 * Store 00633 lacks "Alcohol", and as isOnMenu checks the whole path, it has neither the beers nor
 * the wines.
 */
export const alcohol = category('sand', { name: 'Alcohol', drawing: 'beer', note: 'For customers of 21 and over' }, [
  category('sand', { name: 'Beer', drawing: 'beer' }, beers),
  category('rose', { name: 'Wine & Seltzer', drawing: 'wine' }, wines),
]);
