import type { Haptics } from './types';

export type { Haptics } from './types';

/** What the hand would have felt, in order: "impact:light", "clockTick" and so on. */
export const felt: string[] = [];
const feel = async (what: string) => {
  felt.push(what);
};

export const haptics: Haptics = {
  impact: (strength) => feel(`impact:${strength}`),
  notification: (kind) => feel(`notification:${kind}`),
  selection: () => feel('selection'),
  clockTick: () => feel('clockTick'),
  pattern: (steps) => void feel(`pattern:${steps.join(',')}`),
  cancelPattern: () => void feel('cancelPattern'),
};
