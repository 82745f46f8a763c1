import type { RailRef } from './placeRail';

const nodeOf = (rail: RailRef) => rail.current?.getScrollableNode() as unknown as HTMLElement | undefined;

/** A browser snaps every offset that it is given to a page, unless told not to. */
export function placeRail(rail: RailRef, x: number) {
  const node = nodeOf(rail);
  if (!node) return;
  node.style.scrollSnapType = 'none';
  node.scrollLeft = x;
}

export function releaseRail(rail: RailRef) {
  nodeOf(rail)?.style.removeProperty('scroll-snap-type');
}
