import { useEffect, useInsertionEffect, useRef } from 'react';
import type { Text, View } from 'react-native';

/** Pages beneath and tabs behind stay drawn, out of reach. */
const REACHED = ':not([inert] *)';
const TITLE = `h1${REACHED}`;
const HEADING = `:is(h1, h2, h3, [role="heading"])${REACHED}`;

/** What is covered or gone can't keep the focus, though the browser may name it a moment longer. */
const isLost = (focused: Element | null) =>
  !focused || focused === document.body || focused.closest('[inert]') !== null;

export function focus(element: Element | null) {
  if (isLost(element) || !(element instanceof HTMLElement)) return false;
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** A heading further down would lead past what stands above it: then the page begins where it does. */
function findStart(page: HTMLElement) {
  const heading = page.querySelector<HTMLElement>(HEADING);
  if (!heading) return page;
  const depth = heading.getBoundingClientRect().top - page.getBoundingClientRect().top;
  return depth > page.clientHeight / 2 ? page : heading;
}

function focusText(element: HTMLElement) {
  if (!element.hasAttribute('tabindex')) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  focus(element);
}

const SCROLLING = new Set(['ArrowDown', 'PageDown', 'End', ' ']);

const scrolls = (element: HTMLElement) =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY);

/** Titles stand above what scrolls, and a browser moves only what the focus is in. */
function scrollFrom(start: HTMLElement, page: HTMLElement) {
  start.onkeydown = ({ key, target }) => {
    if (target !== start || !SCROLLING.has(key)) return;
    const content = [...page.querySelectorAll<HTMLElement>(`div${REACHED}`)].find(scrolls);
    if (content) focusText(content);
  };
}

/** Names the window after the page's heading, also one that comes later than the page, or in the place of another. */
function keepTitle(page: HTMLElement) {
  const tellName = () => {
    const name = page.querySelector(TITLE)?.textContent;
    const title = name ? `${name} · Ruvo` : 'Ruvo';
    if (document.title !== title) document.title = title;
  };
  tellName();
  const changes = new MutationObserver(tellName);
  changes.observe(page, { subtree: true, childList: true, characterData: true, attributeFilter: ['inert'] });
  return () => changes.disconnect();
}

/** Gives a lost focus back to the page that is shown. */
let takeLostFocus = () => {};

/** For whatever has had the focus meanwhile and can't give it back. */
export const focusPage = () => takeLostFocus();

/**
 * A page that comes takes the focus with its heading, unless a field of its own, or a page within it, has asked for it. One
 * that comes back gives it to what had led away.
 */
export function usePageFocus(isHere: boolean) {
  const page = useRef<View>(null);
  const wayOut = useRef<Element>(null);

  // Taken at once: the next page's fields may ask for the focus.
  useInsertionEffect(() => {
    if (!isHere) return;
    return () => {
      wayOut.current = document.activeElement;
    };
  }, [isHere]);

  useEffect(() => {
    const area: unknown = page.current;
    if (!isHere || !(area instanceof HTMLElement)) return;
    takeLostFocus = () => {
      if (!isLost(document.activeElement)) return;
      const { current: before } = wayOut;
      if (area.contains(before) && focus(before)) return;
      const start = findStart(area);
      focusText(start);
      scrollFrom(start, area);
    };
    takeLostFocus();
    return keepTitle(area);
  }, [isHere]);

  return { page, heading: undefined };
}

/** For a part of a page that comes in the place of another: its heading takes the focus that went with that one. */
export function useHeadingFocus(isHere: boolean) {
  const heading = useRef<Text>(null);
  const wasHere = useRef(isHere);
  useEffect(() => {
    const text: unknown = heading.current;
    const hasCome = isHere && !wasHere.current;
    wasHere.current = isHere;
    if (hasCome && text instanceof HTMLElement && isLost(document.activeElement)) focusText(text);
  }, [isHere]);
  return heading;
}
