/*
 * Draws two item screens in one page, with 200 condiments and with 10, and times a tap on the
 * first checkbox of each. It is bundled and loaded by condimentTap.ts, which waits until more than
 * 200 checkboxes exist, so both screens are there, and then calls the global measure. The screens
 * run on a clock that can be moved ahead.
 */
import { createRoot } from 'react-dom/client';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { navigationReducer } from '../../src/navigation/navigationReducer';
import { MenuItemDetailsScreen } from '../../src/order/item-customization/MenuItemDetails';
import { createTestNavigation } from '../../src/router/screen.testing';
import { loadMenuItemDetailsSuccessAction } from '../../src/state/actions/items/itemDetails';
import { createRootReducer } from '../../src/state/reducers/rootReducer';

const MANY = 200;
const FEW = 10;
/** Longer than a tap keeps the next one waiting. */
const PAUSE_MS = 1000;

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const condiments = (count: number) =>
  Array.from({ length: count }, (_, place) => ({ condimentUUID: `${place}`, displayName: `Condiment ${place}` }));

/** An item with one step, drawn below those that are there already. */
function open(count: number) {
  // A store for each screen, so that a tap in one doesn't update the other.
  const store = createStore(createRootReducer(navigationReducer));
  const set = { condimentSetUUID: 'toppings', displayName: 'Toppings', condiments: condiments(count) };
  const menuItemJson = { displayName: 'Club', isPackagedItem: true, condimentSets: [set] };
  store.dispatch(loadMenuItemDetailsSuccessAction({ menuItemJson }));

  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'display: flex; height: 844px';
  createRoot(place).render(
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={store}>
        <MenuItemDetailsScreen navigation={createTestNavigation().navigation} />
      </Provider>
    </SafeAreaProvider>,
  );
  return place;
}

const pages = { own: open(MANY), base: open(FEW) };

// The customer's pauses pass at once, by the date as by the clock that nobody can set.
const readClock = performance.now.bind(performance);
/**
 * The real clocks are kept before they are replaced, or the new functions would call themselves.
 */
const { now } = Date;
let passed = 0;
Date.now = () => now() + passed;
performance.now = () => readClock() + passed;

/** From the finger to the row as it is laid out then. */
async function time(place: HTMLElement) {
  // Moved ahead before the timing starts, so the pause isn't part of the duration. After three
  // taps the clocks are 3,000 ms ahead.
  passed += PAUSE_MS;
  // Looked up anew each time, in case drawing has replaced the element.
  const find = () => place.querySelector<HTMLElement>('[role=checkbox]');
  const before = find()?.ariaChecked;
  const start = performance.now();
  find()?.click();
  // Lets the microtasks that are already waiting run, among them React's update after a click.
  await Promise.resolve();
  // Reading the position forces the layout, whose cost then counts too.
  find()?.getBoundingClientRect();
  const duration = performance.now() - start;
  // A tap that was ignored would look like a very fast one.
  if (find()?.ariaChecked === before) throw new Error('The tap was not taken');
  return duration;
}

async function measure(rounds: number) {
  const pairs = [];
  for (let round = 0; round < rounds; round += 1) {
    // By turns, so that a slow spell of the machine meets both.
    pairs.push({ own: await time(pages.own), base: await time(pages.base) });
  }
  return pairs;
}

// The caller evaluates "measure(…)" as text, which finds only globals.
Object.assign(window, { measure });
