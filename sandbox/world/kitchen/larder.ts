/*
 * Holds the sets of condiments from which the menu files build their items. Each row gives a name,
 * calories, a drawing and any special traits, and `condimentSet` turns it into a condiment whose
 * id comes from its name. Names are therefore keys: `including` looks them up exactly and throws
 * for one that no set holds, and `notWith` points at them as well. Nothing is included at this
 * stage, and `including` returns copies, so one set can serve many items.
 */
import { amounts, condimentSet } from './condiments';

// What goes on, in and next to the food.

export const bread = condimentSet({ id: 'bread', name: 'Bread', min: 1, max: 1, ground: 'butter' }, [
  ['Italian Roll', 230, 'baguette'],
  ['Multigrain Roll', 220, 'baguette', { note: 'With oats and sunflower seeds' }],
  ['Sourdough', 210, 'bread', { note: 'Toasted' }],
  ['Soft White', 190, 'bread'],
  ['Spinach Wrap', 170, ['flatbread', 'herb']],
  ['Lettuce Wrap', 10, 'lettuce', { note: 'All filling, no bread' }],
]);

/**
 * With no ground given, the pictures stand on sand. Ten rows against a maximum of eight make the
 * limit a real one, and the note repeats it in words, so the two change together. Jalapeños get
 * the id "jalapenos", because accents are dropped.
 */
export const toppings = condimentSet({ id: 'toppings', name: 'Toppings', note: 'As many as eight', min: 0, max: 8 }, [
  ['Lettuce', 5, 'lettuce'],
  ['Tomato', 10, 'tomato'],
  ['Red Onion', 10, 'onion'],
  ['Cucumber', 5, 'cucumber'],
  ['Pickles', 5, 'cucumber'],
  ['Black Olives', 25, 'olive'],
  ['Bell Pepper', 5, 'bellPepper'],
  ['Jalapeños', 5, 'pepper', { note: 'Hot' }],
  ['Crispy Onions', 45, 'onion', { hasAllergens: true }],
  ['Hard-boiled Egg', 70, 'egg', { hasAllergens: true }],
]);

/**
 * The frame is spread after the computed allergen text, so "Contains milk." replaces the general
 * sentence that the flagged rows would otherwise bring.
 */
export const cheese = condimentSet(
  { id: 'cheese', name: 'Cheese', min: 0, max: 2, allergens: 'Contains milk.', ground: 'butter' },
  [
    ['American', 90, 'cheese', { hasAllergens: true }],
    ['Provolone', 100, 'cheese', { hasAllergens: true }],
    ['Swiss', 110, 'cheese', { hasAllergens: true }],
    ['Pepper Jack', 110, ['cheese', 'pepper'], { hasAllergens: true }],
  ],
);

/**
 * `amounts(100)` offers Light at 50, Regular at 100 and Extra at 200. These choices take over the
 * drawing of their sauce but not its allergen flag, and their ids start with its id, as in
 * "mayonnaise-light". When an item comes with such a sauce, Regular is the choice marked as
 * included.
 */
export const sauces = condimentSet({ id: 'sauces', name: 'Sauces', min: 0, max: 3, ground: 'butter' }, [
  ['Mayonnaise', 100, 'jar', { hasAllergens: true, choices: amounts(100) }],
  ['Yellow Mustard', 10, 'jar', { choices: amounts(10) }],
  ['Honey Mustard', 60, 'honey'],
  ['Ketchup', 20, 'tomato', { choices: amounts(20) }],
  ['Smoky Barbecue', 50, 'fire'],
  ['Ranch', 110, ['jar', 'herb'], { hasAllergens: true }],
  ['Chipotle Mayo', 100, ['jar', 'pepper'], { hasAllergens: true }],
  ['Oil & Vinegar', 80, 'olive'],
]);

/**
 * The toast names a row of `bread`, which becomes "lettuce-wrap". A misspelled name raises no
 * error when the set is built; the menu test finds it by looking for an item that offers both.
 * Wraps and salads take these extras without `bread`, so one item with both is enough.
 */
export const deliExtras = condimentSet({ id: 'deli-extras', name: 'Extras', min: 0, max: 4, isExtras: true }, [
  ['Double Meat', 120, 'meat', { price: 2.49 }],
  ['Extra Bacon', 80, 'bacon', { price: 1.49 }],
  ['Avocado', 80, 'avocado', { price: 1.29 }],
  ['Extra Cheese', 100, 'cheese', { price: 0.79, hasAllergens: true }],
  ['Garlic Butter Toast', 70, ['bread', 'garlic'], { price: 0.49, hasAllergens: true, notWith: ['Lettuce Wrap'] }],
]);

/**
 * Exactly one row must be chosen, so going without a bun needs a row of its own. "No Bun" is also
 * named by the Buttered Bun in `grillExtras`; rename both together.
 */
export const burgerBun = condimentSet({ id: 'bun', name: 'Bun', min: 1, max: 1, ground: 'butter' }, [
  ['Brioche Bun', 200, 'bread', { hasAllergens: true }],
  ['Sesame Bun', 180, 'bread', { hasAllergens: true }],
  ['Gluten-free Bun', 190, 'bread'],
  ['No Bun', 0, 'lettuce', { note: 'Wrapped in lettuce' }],
]);

/**
 * Both rows count zero calories, so the choice changes nothing in a sum. A recipe item with this
 * set has to come with one of them.
 */
export const doneness = condimentSet(
  { id: 'doneness', name: 'How Would You Like It?', min: 1, max: 1, ground: 'peach' },
  [
    ['A Little Pink', 0, 'meat'],
    ['Well Done', 0, ['meat', 'fire']],
  ],
);

/**
 * As in `deliExtras`, the hidden row refers to another set by name, here "No Bun" of `burgerBun`.
 * Both sets must meet on at least one item.
 */
export const grillExtras = condimentSet(
  { id: 'grill-extras', name: 'Extras', min: 0, max: 3, isExtras: true, ground: 'peach' },
  [
    ['Second Patty', 230, 'meat', { price: 2.29 }],
    ['Bacon Strips', 90, 'bacon', { price: 1.49 }],
    ['Fried Egg', 90, 'egg', { price: 0.99, hasAllergens: true }],
    ['Grilled Mushrooms', 25, 'mushroom', { price: 0.79 }],
    ['Buttered Bun', 50, 'butter', { price: 0.29, hasAllergens: true, notWith: ['No Bun'] }],
  ],
);

/**
 * Two rows cost money although the set is not marked as extras. No item may come with those, since
 * the menu test rejects any included condiment with a price. Ketchup and Yellow Mustard have the
 * same ids as in `sauces`, so one item cannot take both sets.
 */
export const dogToppings = condimentSet({ id: 'dog-toppings', name: 'On Top', min: 0, max: 5, ground: 'peach' }, [
  ['Ketchup', 20, 'tomato', { choices: amounts(20) }],
  ['Yellow Mustard', 10, 'jar', { choices: amounts(10) }],
  ['Sweet Relish', 20, 'cucumber'],
  ['Diced Onion', 10, 'onion'],
  ['Sauerkraut', 5, 'lettuce'],
  ['Jalapeños', 5, 'pepper', { note: 'Hot' }],
  ['Beef Chili', 70, 'beans', { price: 0.79 }],
  ['Cheddar Sauce', 60, 'cheese', { price: 0.79, hasAllergens: true }],
]);

/** Belongs to the price, and nobody leaves without one. */
export const dips = condimentSet(
  { id: 'dips', name: 'Pick Your Dip', note: 'One is on us', min: 1, max: 1, isExtras: true, ground: 'peach' },
  [
    ['Ranch Dip', 140, ['jar', 'herb'], { hasAllergens: true }],
    ['Honey Mustard Dip', 120, 'honey'],
    ['Barbecue Dip', 60, 'fire'],
    ['Sweet Chili Dip', 70, 'pepper'],
    ['No Dip', 0],
  ],
);

/**
 * "Plain" is a row because at least one must be chosen, even by someone who wants no sauce.
 */
export const wingSauce = condimentSet(
  { id: 'wing-sauce', name: 'Sauce', min: 1, max: 2, note: 'One or two', ground: 'peach' },
  [
    ['Buffalo', 30, 'pepper'],
    ['Honey Garlic', 60, 'garlic'],
    ['Smokehouse', 50, 'fire'],
    ['Lemon Pepper', 20, 'lemon'],
    ['Plain', 0, 'chicken'],
  ],
);

/**
 * Every row is flagged, and the frame's own text says which allergen it is. Breakfast sandwiches
 * are recipes, so each of them must name one of these rows.
 */
export const eggs = condimentSet(
  { id: 'eggs', name: 'Eggs', min: 1, max: 1, allergens: 'Contains eggs.', ground: 'butter' },
  [
    ['Over Easy', 90, 'egg', { hasAllergens: true }],
    ['Scrambled', 100, 'egg', { hasAllergens: true }],
    ['Egg Whites', 50, 'egg', { hasAllergens: true }],
  ],
);

/**
 * Shows the same name as `bread` but has its own id, and ids are what tell sets apart.
 */
export const breakfastBread = condimentSet({ id: 'breakfast-bread', name: 'Bread', min: 1, max: 1, ground: 'butter' }, [
  ['Plain Bagel', 260, 'bagel'],
  ['Everything Bagel', 270, 'bagel', { hasAllergens: true }],
  ['Butter Croissant', 290, 'croissant', { hasAllergens: true }],
  ['English Muffin', 140, 'bread'],
]);

/**
 * "Extra Bacon" and "Avocado" also stand in `deliExtras` and get the same ids there, so an item
 * can take only one of the two sets.
 */
export const breakfastExtras = condimentSet(
  { id: 'breakfast-extras', name: 'Extras', min: 0, max: 3, isExtras: true, ground: 'butter' },
  [
    ['Extra Egg', 90, 'egg', { price: 0.99, hasAllergens: true }],
    ['Extra Bacon', 80, 'bacon', { price: 1.49 }],
    ['Hash Brown Inside', 130, 'potato', { price: 0.89 }],
    ['Avocado', 80, 'avocado', { price: 1.29 }],
  ],
);

/**
 * Minimum and maximum are equal, so exactly two are chosen. A recipe item with this set would have
 * to name both in `comesWith`.
 */
export const bowlBase = condimentSet({ id: 'bowl-base', name: 'Base', note: 'Pick two', min: 2, max: 2 }, [
  ['Cilantro Rice', 160, 'rice'],
  ['Brown Rice', 150, 'rice'],
  ['Romaine', 10, 'lettuce'],
  ['Stewed Beans', 110, 'beans'],
  ['Roasted Corn', 80, 'corn'],
]);

/**
 * Bowls combine this with `bowlBase` and `salsas`, so no name may occur in two of the three.
 * "Black Beans" here and "Stewed Beans" there keep their ids apart.
 */
export const filling = condimentSet({ id: 'filling', name: 'Filling', note: 'Up to three', min: 1, max: 3 }, [
  ['Grilled Chicken', 130, 'chicken'],
  ['Shredded Beef', 160, 'meat'],
  ['Black Beans', 110, 'beans'],
  ['Peppers & Onions', 40, 'bellPepper'],
  ['Roasted Mushrooms', 30, 'mushroom'],
]);

/**
 * Shown as "Toppings" like the deli set, and its "Lettuce" has the same id as the one there, so
 * the two do not belong on one item. Guacamole has a price and thus cannot be part of what an item
 * comes with.
 */
export const salsas = condimentSet({ id: 'salsas', name: 'Toppings', min: 0, max: 6, ground: 'mint' }, [
  ['Tomato Salsa', 10, 'tomato'],
  ['Green Salsa', 10, 'lime'],
  ['Sour Cream', 60, 'milk', { hasAllergens: true, choices: amounts(60) }],
  ['Shredded Cheese', 90, 'cheese', { hasAllergens: true }],
  ['Lettuce', 5, 'lettuce'],
  ['Pickled Onion', 10, 'onion'],
  ['Guacamole', 90, 'avocado', { price: 1.49 }],
]);

/**
 * "Thin & Crisp" becomes "thin-crisp", as any run of other characters turns into one hyphen.
 * `pizzaExtras` refers to two of these names.
 */
export const crust = condimentSet({ id: 'crust', name: 'Crust', min: 1, max: 1, ground: 'butter' }, [
  ['Hand-stretched', 760, 'pizza'],
  ['Thin & Crisp', 600, 'pizza'],
  ['Cauliflower', 520, 'pizza', { note: 'Made without gluten' }],
]);

/**
 * The two locked rows are also the ones with amounts: mozzarella goes from 160 through 320 to 640
 * calories.
 */
export const pizzaToppings = condimentSet({ id: 'pizza-toppings', name: 'Toppings', min: 0, max: 6, ground: 'mint' }, [
  ['Tomato Sauce', 60, 'tomato', { isLocked: true, choices: amounts(60) }],
  ['Mozzarella', 320, 'cheese', { isLocked: true, hasAllergens: true, choices: amounts(320) }],
  ['Mushrooms', 20, 'mushroom'],
  ['Green Peppers', 15, 'bellPepper'],
  ['Red Onion', 15, 'onion'],
  ['Black Olives', 40, 'olive'],
  ['Pineapple', 40, 'pineapple'],
  ['Basil', 0, 'herb'],
]);

/**
 * Stuffed Crust rules out two of the three crusts, which leaves "Hand-stretched". The menu test
 * checks each of the two names separately.
 */
export const pizzaExtras = condimentSet(
  { id: 'pizza-extras', name: 'Extras', min: 0, max: 4, isExtras: true, ground: 'mint' },
  [
    ['Pepperoni', 180, 'meat', { price: 1.99 }],
    ['Crispy Bacon', 160, 'bacon', { price: 1.99 }],
    ['Italian Sausage', 200, 'meat', { price: 1.99 }],
    ['Stuffed Crust', 280, 'cheese', { price: 2.49, hasAllergens: true, notWith: ['Thin & Crisp', 'Cauliflower'] }],
  ],
);

/**
 * "No Dressing" satisfies the minimum of one. It has no drawing, so its picture stays undefined.
 */
export const dressing = condimentSet({ id: 'dressing', name: 'Dressing', min: 1, max: 1, ground: 'mint' }, [
  ['Balsamic Vinaigrette', 90, 'olive'],
  ['Creamy Caesar', 150, 'garlic', { hasAllergens: true }],
  ['Lemon & Herb', 70, 'lemon'],
  ['No Dressing', 0],
]);

/**
 * Oat and almond milk cost extra, so no drink may come with them from the start.
 */
export const milk = condimentSet({ id: 'milk', name: 'Milk', min: 0, max: 1, ground: 'sky' }, [
  ['Whole Milk', 40, 'milk', { hasAllergens: true }],
  ['Half & Half', 60, 'milk', { hasAllergens: true }],
  ['Oat Milk', 45, ['milk', 'rice'], { price: 0.6 }],
  ['Almond Milk', 20, ['milk', 'chestnut'], { price: 0.6, hasAllergens: true }],
]);

/**
 * No choice of sugar is called "Regular", so an included sugar falls back to the first one. That
 * is "1 Packet", whose 15 calories match those of the row; keep it first.
 */
export const sweeteners = condimentSet({ id: 'sweeteners', name: 'Sweetener', min: 0, max: 2, ground: 'butter' }, [
  [
    'Sugar',
    15,
    'candy',
    {
      choices: [
        ['1 Packet', 15],
        ['2 Packets', 30],
        ['3 Packets', 45],
      ],
    },
  ],
  ['Honey', 60, 'honey'],
  ['Stevia', 0, 'herb'],
]);

/**
 * Every row has a price, so none of them can be included in a drink.
 */
export const flavorShots = condimentSet({ id: 'flavor-shots', name: 'Flavor Shots', min: 0, max: 3, isExtras: true }, [
  ['Vanilla Syrup', 40, 'jar', { price: 0.5 }],
  ['Caramel Syrup', 50, 'honey', { price: 0.5 }],
  ['Hazelnut Syrup', 40, 'chestnut', { price: 0.5, hasAllergens: true }],
  ['Espresso Shot', 5, 'coffee', { price: 0.99 }],
  ['Whipped Cream', 80, 'iceCream', { price: 0.5, hasAllergens: true }],
]);

/**
 * One row must be chosen, and "No Ice" counts as a choice. "Regular Ice" is an ordinary row, not
 * an amount, so nothing preselects it.
 */
export const ice = condimentSet({ id: 'ice', name: 'Ice', min: 1, max: 1, ground: 'sky' }, [
  ['Regular Ice', 0, 'ice'],
  ['Light Ice', 0, 'ice'],
  ['No Ice', 0, 'droplet'],
]);
