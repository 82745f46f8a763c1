import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/features/sharing/shareText';

/** Hands the page of a bet to whoever the member chooses. */
export const partagerPari = (betId: string, titre: string) => shareText(titre, titre, DeepLinks.bet(betId));
