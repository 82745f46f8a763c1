export const SEGMENTS_MAX = 48;

const LONGEST_STEP_MS = 30;
const LONGEST_CASCADE_MS = 360;

export function segmentsDesSucces(unlocked: number, total: number) {
  if (!(total > 0)) return { segments: 0, allumes: 0 };
  const segments = Math.min(total, SEGMENTS_MAX);
  return { segments, allumes: Math.min(segments, Math.max(0, Math.round((unlocked / total) * segments))) };
}

export const decalageDesSegments = (lit: number) =>
  lit <= 1 ? LONGEST_STEP_MS : Math.min(LONGEST_STEP_MS, LONGEST_CASCADE_MS / (lit - 1));
