import { lienApp, shareText } from '#/core/links/shareText';

const MOST_FLAMES = 5;

/** In French whatever the language of the app. */
export const shareWinStreak = (wins: number) =>
  shareText(
    `Série de ${wins} victoires !`,
    [
      `${'🔥'.repeat(Math.max(0, Math.min(wins, MOST_FLAMES)))} ${wins} victoires d'affilée sur Zebrolan !`,
      '',
      'Je suis en feu ! 🔥',
      '',
      'Viens me défier sur Zebrolan, la plateforme de paris P2P !',
    ].join('\n'),
    lienApp('android'),
  );
