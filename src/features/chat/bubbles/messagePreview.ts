import type { TFunction } from 'i18next';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';

interface Previewed {
  type?: string | null;
  content?: string | null;
  event?: { title?: string | null } | null;
}

/** One line for a quoted message. */
export function resumeCitation({ type, content }: Previewed, t: TFunction): string {
  const text = withoutDirectionOverrides(content ?? '').trim();
  switch (type ?? 'TEXT') {
    case 'IMAGE':
      return t('chat.mediaPhoto');
    case 'VOICE_MESSAGE':
      return t('chat.mediaVoice');
    case 'SONIC_STICKER':
    case 'STICKER':
      return t('chat.mediaSticker');
    case 'EVENT_SHARE':
      return text || t('chatPreview.event');
    case 'WALLBET_SHARE':
      return text || t('chatPreview.klash');
    case 'CHALLENGE':
      return text || t('chatPreview.challenge');
    case 'STATUS_REPLY':
      return text || t('chatPreview.statusReply');
    case 'TEXT':
      return text || t('chatPreview.messageSupprime');
    default:
      return text || t('chatPreview.message');
  }
}

/** One line for a message in a banner or a list. */
export function getMessagePreview({ type, content: written, event }: Previewed, t: TFunction): string {
  const content = withoutDirectionOverrides(written ?? '');
  switch (type) {
    case 'IMAGE':
      return t('chatPreview.image');
    case 'VOICE_MESSAGE':
      return t('chatPreview.voice');
    case 'SONIC_STICKER':
    case 'STICKER':
      return t('chatPreview.sticker');
    case 'EVENT_SHARE':
      return event?.title ? `📅 ${event.title}` : t('chatPreview.event');
    case 'WALLBET_SHARE':
      return content ? `\u2694\uFE0F ${content}` : t('chatPreview.klash');
    case 'CHALLENGE':
      return t('chatPreview.challenge');
    case 'STATUS_REPLY':
      return content ? `\u21A9 ${content}` : t('chatPreview.statusReply');
    default:
      return content;
  }
}
