/** A hand that trembles still clicks. */
const TREMBLE = 6;
/** A list runs on as far as its last speed would take it in this time, but not past half of what is seen of it. */
const RUN_ON_MS = 150;
/** The mouse has stood still for so long: nothing was thrown. */
const STILL_MS = 60;
/** By then a list has come to rest. */
const REST_MS = 900;

type Swipe = { list: HTMLElement; x: number; at: number; speed: number; hasMoved: boolean };

const isDrawnSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && ['auto', 'scroll'].includes(getComputedStyle(element).overflowX);

/** The innermost list that moves sideways; a map and the like hear the mouse by themselves. */
function findList(target: EventTarget | null) {
  let element = target instanceof HTMLElement ? target : null;
  while (element && getComputedStyle(element).touchAction !== 'none') {
    if (isDrawnSideways(element)) return element;
    element = element.parentElement;
  }
  return undefined;
}

/** Where the slide stands in the middle that is nearest to a place. A list without slides stops anywhere. */
function findStop(list: HTMLElement, place: number) {
  const slides = [...(list.firstElementChild?.children ?? [])].filter(slide => slide instanceof HTMLElement);
  const stops = slides.map(slide => slide.offsetLeft + slide.offsetWidth / 2 - list.clientWidth / 2);
  return stops.reduce(
    (best, stop) => (Math.abs(stop - place) < Math.abs(best - place) ? stop : best),
    stops[0] ?? place,
  );
}

const stop = (event: Event) => {
  event.preventDefault();
  event.stopPropagation();
};

/** Where a list comes to rest that was let go of. */
function findRest({ list, at, speed }: Swipe, now: number) {
  const half = list.clientWidth / 2;
  const runOn = now - at < STILL_MS ? Math.min(Math.max(speed * RUN_ON_MS, -half), half) : 0;
  const isSnapping = getComputedStyle(list.firstElementChild?.firstElementChild ?? list).scrollSnapAlign !== 'none';
  return isSnapping ? findStop(list, list.scrollLeft + runOn) : list.scrollLeft + runOn;
}

/** What the mouse let go of was moved, not clicked. */
function dropClick() {
  document.addEventListener('click', stop, { capture: true, once: true });
  setTimeout(() => document.removeEventListener('click', stop, { capture: true }));
}

/** Lets a mouse move lists sideways as a finger does: most have no other way to do it. */
export function swipeWithMouse() {
  let swipe: Swipe | undefined;
  let last: { list: HTMLElement; timer: ReturnType<typeof setTimeout> } | undefined;

  document.addEventListener('pointerdown', ({ pointerType, button, target, clientX, timeStamp }) => {
    const list = pointerType === 'mouse' && button === 0 ? findList(target) : undefined;
    swipe = list && { list, x: clientX, at: timeStamp, speed: 0, hasMoved: false };
  });

  document.addEventListener('pointermove', ({ clientX, timeStamp, pointerId }) => {
    if (!swipe || (!swipe.hasMoved && Math.abs(clientX - swipe.x) < TREMBLE)) return;
    const { list, x, at, hasMoved } = swipe;
    if (!hasMoved) {
      if (last?.list === list) clearTimeout(last.timer);
      list.setPointerCapture(pointerId);
      list.style.scrollSnapType = 'none';
    }
    list.scrollLeft -= clientX - x;
    swipe = { list, x: clientX, at: timeStamp, speed: (x - clientX) / Math.max(timeStamp - at, 1), hasMoved: true };
  });

  function release({ timeStamp }: PointerEvent) {
    if (swipe?.hasMoved) {
      const { list } = swipe;
      // Not `scrollTo`: there the framework puts one of its own.
      list.scroll({ left: findRest(swipe, timeStamp), behavior: 'smooth' });
      last = { list, timer: setTimeout(() => list.style.removeProperty('scroll-snap-type'), REST_MS) };
      dropClick();
    }
    swipe = undefined;
  }
  document.addEventListener('pointerup', release);
  document.addEventListener('pointercancel', release);

  // Neither the picture nor the words under the mouse are taken along.
  for (const type of ['dragstart', 'selectstart']) {
    document.addEventListener(type, event => swipe && event.preventDefault());
  }
}
