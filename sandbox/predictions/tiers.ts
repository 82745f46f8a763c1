const NAMES = `Première Lueur, Boussole, Girouette, Longue Vue, Bonne Étoile, Sixième Sens, Vent Arrière, Pleine Lune,
  Œil De Lynx, Marc De Café, Boule De Cristal, Troisième Œil, Coup De Maître, Double Vue, Haute Voyance, Grand Oracle,
  Oracle Suprême`.split(/,\s+/);

const floorOf = (level: number) => 25 * level * (level - 1);

/** The steps of a predictor, from the first to the seventeenth. */
export const TIERS = NAMES.map((name, index) => {
  const level = index + 1;
  const isTop = level === NAMES.length;
  return { level, name, emoji: '🔮', minScore: floorOf(level), maxScore: isTop ? null : floorOf(level + 1) - 1 };
});

export function progressAt(score: number) {
  const index = TIERS.findLastIndex(({ minScore }) => minScore <= score);
  const currentTier = TIERS[index];
  const nextTier = TIERS[index + 1] ?? null;
  const from = currentTier?.minScore ?? 0;
  return { currentTier, nextTier, score, progressRatio: nextTier ? (score - from) / (nextTier.minScore - from) : 1 };
}
