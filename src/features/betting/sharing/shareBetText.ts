import { formatAmountCentimes } from '#/core/format/currency';

/** Amounts are in hundredths of a ZUV. */
export interface BetToShare {
  isWin: boolean;
  eventTitle: string;
  /** What the chosen outcome is called. */
  issue: string;
  amount: number;
  /** Left out, the text of a win says nothing of what it brought. */
  winnings?: number | undefined;
  betId?: string | undefined;
  eventId?: string | undefined;
}

/** In French whatever the language of the app. */
export const texteDuPari = ({ isWin, eventTitle, issue, amount, winnings }: BetToShare, equipment = '') =>
  [
    `${isWin ? "🎉 J'ai gagné" : "😤 J'ai parié"} sur Zebrolan !${equipment}`,
    '',
    `📌 ${eventTitle}`,
    `✅ ${issue}`,
    `💰 Mise: ${formatAmountCentimes(amount)} ZUV`,
    ...(isWin && winnings !== undefined ? [`🏆 Gains: ${formatAmountCentimes(winnings)} ZUV`] : []),
    '',
    "Rejoins-moi sur Zebrolan et parie sur ce qui fait l'actualité !",
  ].join('\n');
