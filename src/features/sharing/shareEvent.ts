import { DeepLinks } from '#/core/links/shareLinks';
import { type SharedEvent, texteDePartageEvenement } from './eventShareText';
import { shareText } from './shareText';

export const shareEvent = (event: SharedEvent) =>
  shareText(event.title, texteDePartageEvenement(event, Date.now()), DeepLinks.event(event.id));
