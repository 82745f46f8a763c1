import { DeepLinks } from '#/core/links/shareLinks';
import type { Equipment } from '#/features/shop/shopRecords';
import { equipmentSuffix } from './equipmentSuffix';
import { type BetToShare, texteDuPari } from './shareBetText';
import { lienApp, shareText } from './shareText';

export const shareBetWin = (bet: BetToShare, equipment?: Equipment | null) =>
  shareText(
    `${bet.isWin ? 'Pari gagné' : 'Mon pari'} sur Zebrolan`,
    texteDuPari(bet, equipmentSuffix(equipment)),
    bet.betId ? DeepLinks.bet(bet.betId) : lienApp('android'),
  );
