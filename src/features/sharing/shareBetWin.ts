import { DeepLinks } from '#/core/links/shareLinks';
import { type BetToShare, texteDuPari } from './shareBetText';
import { lienApp, shareText } from './shareText';

export const shareBetWin = (bet: BetToShare) =>
  shareText(
    `${bet.isWin ? 'Pari gagné' : 'Mon pari'} sur Zebrolan`,
    texteDuPari(bet),
    bet.betId ? DeepLinks.bet(bet.betId) : lienApp('android'),
  );
