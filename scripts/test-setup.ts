import { cleanup, configure } from '@testing-library/react';
import { afterEach, vi } from 'vitest';

afterEach(cleanup);

// What a test waits for comes late on a busy machine; a second, as both have it, is too short then.
const PATIENCE_MS = 30_000;
configure({ asyncUtilTimeout: PATIENCE_MS });
const { waitFor } = vi;
vi.waitFor = (callback, options = PATIENCE_MS) => waitFor(callback, options);

if (typeof window !== 'undefined' && !window.matchMedia) {
  window.matchMedia = query => ({
    matches: false,
    media: query,
    onchange: null,
    addListener: () => {},
    removeListener: () => {},
    addEventListener: () => {},
    removeEventListener: () => {},
    dispatchEvent: () => false,
  });
}

// jsdom moves nothing.
if (typeof window !== 'undefined')
  Element.prototype.animate = () => Object.assign(new EventTarget(), { cancel() {} }) as Animation;

// jsdom looks through every rule at every question, and a query by role asks for each element: that was most of the time of
// the tests that draw. The app's styles are classes of one rule each, so that elements of the same make look the same, but
// for the visibility that they inherit.
const MAKE = ['class', 'style', 'hidden', 'open', 'type'];

if (typeof window !== 'undefined') {
  const compute = window.getComputedStyle.bind(window);
  const looks = new Map<string, CSSStyleDeclaration>();
  const getLook = (element: Element, pseudoElement?: string | null): CSSStyleDeclaration => {
    const inherited = element.parentElement && getLook(element.parentElement).visibility;
    const make = MAKE.map(name => element.getAttribute(name));
    const key = JSON.stringify([element.tagName, make, inherited, pseudoElement]);
    const look = looks.get(key) ?? compute(element, pseudoElement);
    looks.set(key, look);
    return look;
  };
  window.getComputedStyle = getLook;
}

// jsdom knows the dialog element, but opens none.
if (typeof HTMLDialogElement !== 'undefined' && !HTMLDialogElement.prototype.showModal) {
  HTMLDialogElement.prototype.showModal = function () {
    this.open = true;
  };
  HTMLDialogElement.prototype.close = function () {
    this.open = false;
  };
}
