import { MISE_DE_REFERENCE_ZUV } from './poolOdds';

export { gainPourMilleDuSeuil as gainZuvDuSeuil, seuilDuGainPourMille as seuilDuGainZuv } from './poolOdds';

export const MISE_EXEMPLE_CENTIMES = MISE_DE_REFERENCE_ZUV * 100;

/** What a stake wins at least when the common pot pays these odds, in hundredths like the odds. */
export const gainMinimumPourCote = (cote: number, mise: number) => Math.round((mise * cote) / 100) - mise;
