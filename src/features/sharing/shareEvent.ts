import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/core/links/shareText';
import { serverNow } from '#/core/serverClock';
import { i18n } from '#/i18n/i18n';
import { type SharedEvent, texteDeDefi, texteDePartageEvenement } from './eventShareText';

export const shareEvent = (event: SharedEvent) =>
  shareText(event.title, texteDePartageEvenement(event, serverNow()), DeepLinks.event(event.id));

export const shareEventForChallenge = (event: SharedEvent) =>
  shareText(
    i18n.t('share.eventText.challengeTitle', { title: event.title }),
    texteDeDefi(event),
    `${DeepLinks.event(event.id)}?challenge=true`,
  );
