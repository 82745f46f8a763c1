import { motion } from '#/design/motion/motion';

let timer: ReturnType<typeof setTimeout> | undefined;

/** A browser reports no end of a scroll: it has ended when no event has followed for a while. */
export function atScrollEnd(settle: () => void) {
  clearTimeout(timer);
  timer = setTimeout(settle, motion.duration.gestureSettle);
}
