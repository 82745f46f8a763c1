type Show = (amount: number) => void;

let show: Show | undefined;

/** Whoever draws the floating chips registers here. */
export function onFloatingXP(draw: Show) {
  show = draw;
  return () => {
    if (show === draw) show = undefined;
  };
}

export const showFloatingXP: Show = (amount) => show?.(amount);
