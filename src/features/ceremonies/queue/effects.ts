import { createStore } from '#/core/createStore';

export interface Point {
  x: number;
  y: number;
}

interface Effects {
  chips: { id: number; amount: number; position?: Point }[];
  rain: { amount?: number } | null;
}

const MOST_CHIPS = 10;

/** The short effects that fly over the app and take no touch. */
export function createEffects() {
  const state = createStore<Effects>({ chips: [], rain: null });
  const change = (part: Partial<Effects>) => state.set({ ...state.read(), ...part });
  let lastId = 0;
  return {
    state,
    showFloatingXP: (amount: number, position?: Point) => {
      if (!(amount > 0)) return;
      lastId += 1;
      change({ chips: [...state.read().chips, { id: lastId, amount, position }].slice(-MOST_CHIPS) });
    },
    dropChip: (id: number) => change({ chips: state.read().chips.filter((chip) => chip.id !== id) }),
    showCoinRain: (rain: { amount?: number } = {}) => change({ rain }),
    endRain: () => change({ rain: null }),
  };
}

export type RunningEffects = ReturnType<typeof createEffects>;
