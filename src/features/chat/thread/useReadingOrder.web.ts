import { type RefObject, useEffect } from 'react';

const ROW = '[data-testid=chat-rangee]';
/** Rows move in every frame of a scroll: whoever listens waits for its end. */
const SETTLED_MS = 200;

let named = 0;

/** The page's own order, in which a browser reads, is that in which rows were recycled. This one is that of the thread. */
function putInOrder(list: Element) {
  const row = list.querySelector(ROW);
  let holder = row?.parentElement;
  // The rows' common parent is the first that holds more than one.
  while (holder && holder !== list && holder.querySelectorAll(ROW).length < 2) holder = holder.parentElement;
  if (!holder || holder === list) return;
  const placed = [...holder.children].map((child) => ({ child, top: child.getBoundingClientRect().top }));
  const ids = placed
    .sort((a, b) => a.top - b.top)
    .map(({ child }) => {
      if (!child.id) {
        named += 1;
        child.id = `chat-ligne-${named}`;
      }
      return child.id;
    });
  const order = ids.join(' ');
  if (holder.getAttribute('aria-owns') !== order) holder.setAttribute('aria-owns', order);
}

export function useReadingOrder(list: RefObject<unknown>) {
  useEffect(() => {
    const view = list.current;
    if (!(view instanceof Element)) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const observer = new MutationObserver(() => {
      clearTimeout(timer);
      timer = setTimeout(() => putInOrder(view), SETTLED_MS);
    });
    observer.observe(view, { subtree: true, childList: true, attributeFilter: ['style'] });
    return () => {
      observer.disconnect();
      clearTimeout(timer);
    };
  }, [list]);
}
