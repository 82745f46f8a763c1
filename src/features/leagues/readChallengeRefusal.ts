import type { ReadRefusal } from '#/features/social/challenges/send/useLeagueSending';
import { echecDuDefiDeLigue, pariDejaPlace } from './leagueChallenge';
import { refusDeReglageLigue } from './refusDeReglageLigue';

export const readChallengeRefusal: ReadRefusal = (failure, t) => {
  const isPlaced = pariDejaPlace(failure);
  const setting = refusDeReglageLigue(failure);
  if (setting) {
    const raison = t(setting.cle);
    const message = isPlaced ? t('ligueReglages.refus.pariPlace', { raison }) : raison;
    return { isPlaced, refusal: { title: t('ligueReglages.refus.titre'), message, closes: true } };
  }
  const echec = echecDuDefiDeLigue(failure);
  const refusal = echec && { title: t('ligueReglages.defiEchec.titre'), message: t(echec.cle), closes: echec.fermer };
  return { isPlaced, refusal };
};
