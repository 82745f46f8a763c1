import type { KeyboardEvent, MouseEvent } from 'react';

/** For the row of a message: Enter on its words, the menu key and the second button of a mouse open its menu. */
export const menuAuClavier = (open: (() => void) | undefined): object =>
  open
    ? {
        // On its way down: the bubble lets no key through.
        onKeyDownCapture: ({ key, target }: KeyboardEvent) => {
          if (key === 'Enter' && (target as Element).role === 'article') open();
        },
        onContextMenu: (event: MouseEvent) => {
          // A finger that is held has opened it already.
          if ((event.nativeEvent as PointerEvent).pointerType === 'touch') return;
          event.preventDefault();
          open();
        },
      }
    : {};
