export interface WinStreak {
  enCours: number;
  record: number;
}

interface StreakFields {
  winStreak?: { current?: unknown; best?: unknown } | null;
  currentStreak?: number | null;
  bestWinStreak?: number | null;
}

const isCount = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value) && value >= 0;

const pairOf = (current: unknown, best: unknown): WinStreak | undefined =>
  isCount(current) && isCount(best) ? { enCours: Math.floor(current), record: Math.floor(best) } : undefined;

export function serieDeVictoires(record?: StreakFields | null): WinStreak | null {
  if (!record) return null;
  return (
    pairOf(record.winStreak?.current, record.winStreak?.best) ?? {
      enCours: Math.max(0, record.currentStreak ?? 0),
      record: Math.max(0, record.bestWinStreak ?? 0),
    }
  );
}

export const serieDeXpMe = (xp?: { currentWin?: unknown; bestWin?: unknown } | null) =>
  pairOf(xp?.currentWin, xp?.bestWin);
