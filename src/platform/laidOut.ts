/**
 * For what a view is told about something that was drawn just now. Android does what it is told before it lays out what is new,
 * and a frame can begin while the app still draws: by the second one all has its place.
 */
export function onceLaidOut(tell: () => void) {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(tell);
  });
  return () => cancelAnimationFrame(frame);
}
