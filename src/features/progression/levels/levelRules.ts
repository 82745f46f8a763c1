/** One for each band of ten levels. */
export const MULTIPLICATEURS_NIVEAU = [1, 1.2, 1.5, 1.8, 2] as const;

export function multiplicateurDeNiveau(level: number): number {
  const band = Math.floor((level - 1) / 10);
  return MULTIPLICATEURS_NIVEAU[Math.min(Math.max(band, 0), MULTIPLICATEURS_NIVEAU.length - 1)] ?? 1;
}

/** A served multiplier wins over that of the level. */
export function multiplicateurDesXp(record?: { multiplier?: number | null } | null, level?: number | null): number {
  const served = record?.multiplier;
  if (typeof served === 'number' && Number.isFinite(served) && served > 0) return served;
  return level == null ? 1 : multiplicateurDeNiveau(level);
}

export const xpCreditee = (base: number, multiplier: number) => Math.round(base * multiplier);

export const xpEffectif = (xp: number, level: number) => xpCreditee(xp, multiplicateurDeNiveau(level));

const BRONZE = { from: 1, cle: 'xp.tier.bronze', roles: ['bronze', 'bronze'], animated: false } as const;
const HIGHER_TIERS = [
  { from: 16, cle: 'xp.tier.diamond', roles: ['diamond', 'legend'], animated: true },
  { from: 11, cle: 'xp.tier.gold', roles: ['gold', 'silver'], animated: true },
  { from: 6, cle: 'xp.tier.silver', roles: ['silver', 'bronze'], animated: false },
] as const;

export const tierOfLevel = (level: number) => HIGHER_TIERS.find(({ from }) => level >= from) ?? BRONZE;

export const clePalierDeNiveau = (level: number) => tierOfLevel(level).cle;
