const STEPS = [
  ['Première Lueur', 'First Glimmer', '🕯️'],
  ['Boussole', 'Compass', '🧭'],
  ['Girouette', 'Weather Vane', '🌬️'],
  ['Longue Vue', 'Spyglass', '🔭'],
  ['Bonne Étoile', 'Lucky Star', '⭐'],
  ['Sixième Sens', 'Sixth Sense', '✨'],
  ['Vent Arrière', 'Tailwind', '⛵'],
  ['Pleine Lune', 'Full Moon', '🌕'],
  ['Œil De Lynx', 'Eagle Eye', '🐆'],
  ['Marc De Café', 'Tea Leaves', '☕'],
  ['Boule De Cristal', 'Crystal Ball', '🔮'],
  ['Troisième Œil', 'Third Eye', '👁️'],
  ['Coup De Maître', 'Masterstroke', '🎯'],
  ['Double Vue', 'Second Sight', '👓'],
  ['Haute Voyance', 'High Seer', '🌌'],
  ['Grand Oracle', 'Grand Oracle', '🏛️'],
  ['Oracle Suprême', 'Supreme Oracle', '👑'],
] as const;

const floorOf = (level: number) => 25 * level * (level - 1);

const ladder = (english: boolean) =>
  STEPS.map(([fr, en, emoji], index) => {
    const level = index + 1;
    const minScore = floorOf(level);
    return {
      level,
      name: english ? en : fr,
      emoji,
      description: english ? `From ${minScore} points as a predictor.` : `Dès ${minScore} points de devin.`,
      minScore,
      maxScore: level === STEPS.length ? null : floorOf(level + 1) - 1,
    };
  });

/** The steps of a predictor, from the first to the seventeenth. */
const TIERS = ladder(false);
const ENGLISH_TIERS = ladder(true);

export const tiersIn = (english: boolean) => (english ? ENGLISH_TIERS : TIERS);

export function progressAt(score: number, english = false) {
  const tiers = tiersIn(english);
  const index = tiers.findLastIndex(({ minScore }) => minScore <= score);
  const currentTier = tiers[index];
  const nextTier = tiers[index + 1] ?? null;
  const from = currentTier?.minScore ?? 0;
  return { currentTier, nextTier, score, progressRatio: nextTier ? (score - from) / (nextTier.minScore - from) : 1 };
}
