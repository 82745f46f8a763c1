import type { TFunction } from 'i18next';
import { estRendu } from '#/features/betting/model/betStakes';
import { type AdversaireAffiche, adversaireAffiche, resolveVsRight } from '#/features/betting/model/duel';
import type { Bet } from '#/features/betting/rules/bet';
import { matchedAmount } from '#/features/betting/rules/gains';

/** Who stands, or stood, on the other side. A stake that came back without having met anybody had no opponents. */
export function enFace(bet: Bet, t: TFunction): AdversaireAffiche {
  const seul = estRendu(bet) && matchedAmount(bet) === 0 && !bet.opponents?.length && !bet.opponentUsername;
  if (seul) return { texte: t('refonteV2.mesParis.sansAdversaire'), avatar: null, personne: false };
  return adversaireAffiche(resolveVsRight(bet), t);
}
